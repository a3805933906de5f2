namespace Ferrowind;

/// One of the two teams of a map.
public sealed class Team(int teamId, int enemyTeamId)
{
    int killsOfThoseWhoLeft;

    /// Each kill is heard of twice, in any order: it is seen, and the killer's own count grows. Below zero, some counts came first.
    int killsBeforeTheirCount;

    public event Action? scored;

    public int TeamId { get; } = teamId;
    public int[] EnemyTeamIds { get; } = [enemyTeamId];
    public List<PlayerManager> PlayerList { get; } = [];
    public SpawnPoints spawnPoints { get; } = new();

    /// The local player has joined this team.
    public bool aalocalPlayerNiRoomChe { get; private set; }

    public int NoOfPlayers => PlayerList.Count;
    public int TeamScore => PlayerList.Sum(player => player.playerMissionProgress.NoOfKills);

    /// All kills for the team in this round. Who comes late is told, since he has never seen some of those who did them.
    public int TeamCards
    {
        get => TeamScore + killsOfThoseWhoLeft + Math.Max(0, killsBeforeTheirCount);
        set => killsOfThoseWhoLeft += value - TeamCards;
    }

    /// Is he in this team?
    public bool ShuPlayerAATeamMaChe(PlayerManager player) => PlayerList.Contains(player);

    public void RegisterPlayer(PlayerManager player)
    {
        if (ShuPlayerAATeamMaChe(player)) return;
        PlayerList.Add(player);
        player.playerMissionProgress.killsChanged += CountKills;
        if (player.playerId.IsLocalPlayer())
        {
            aalocalPlayerNiRoomChe = true;
            foreach (var member in PlayerList) member.HuLocalPlayerNiRoomMaChu();
        }
        else if (aalocalPlayerNiRoomChe) player.HuLocalPlayerNiRoomMaChu();
        player.playerId.TeamId = TeamId;
        player.targetScript.Live()?.OnTeamAssigned(TeamId, EnemyTeamIds);
    }

    public void UnRegisterPlayer(PlayerManager player)
    {
        if (Remove(player)) killsOfThoseWhoLeft += player.playerMissionProgress.NoOfKills;
    }

    /// To the other team, which gets his kills, too.
    public void HandOver(PlayerManager player)
    {
        if (Remove(player) && player.playerId.IsLocalPlayer()) aalocalPlayerNiRoomChe = false;
    }

    /// Somebody has seen a member kill.
    public void AddCard() => CountKills(-1);

    /// The members forget their own kills.
    public void BeginRound() => killsOfThoseWhoLeft = killsBeforeTheirCount = 0;

    bool Remove(PlayerManager player)
    {
        player.playerMissionProgress.killsChanged -= CountKills;
        return PlayerList.Remove(player);
    }

    void CountKills(int more)
    {
        killsBeforeTheirCount -= more;
        scored?.Invoke();
    }
}
