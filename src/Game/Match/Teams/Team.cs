namespace Ferrowind;

/// One of the two teams of a map.
public sealed class Team(int teamId, int enemyTeamId)
{
    int killsOfThoseWhoLeft, doubtful;

    public event Action? scored;

    public int TeamId { get; } = teamId;
    public int[] EnemyTeamIds { get; } = [enemyTeamId];
    public List<PlayerManager> PlayerList { get; } = [];
    public SpawnPoints spawnPoints { get; } = new();

    /// The local player has joined this team.
    public bool aalocalPlayerNiRoomChe { get; private set; }

    public int NoOfPlayers => PlayerList.Count;
    public int TeamScore => PlayerList.Sum(player => player.playerMissionProgress.NoOfKills);

    /// All kills for the team in this round.
    public int TeamCards
    {
        get => TeamScore + killsOfThoseWhoLeft;
        private set => killsOfThoseWhoLeft = Math.Max(0, value - TeamScore);
    }

    /// Is he in this team?
    public bool ShuPlayerAATeamMaChe(PlayerManager player) => PlayerList.Contains(player);

    public void RegisterPlayer(PlayerManager player)
    {
        if (ShuPlayerAATeamMaChe(player)) return;
        PlayerList.Add(player);
        player.playerMissionProgress.killsChanged += Tell;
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

    /// For a kill that stands in no member's own count.
    public void AddCard()
    {
        TeamCards++;
        Tell();
    }

    /// As the game tells that decides: who comes late has never seen some of those who did them, and a last kill may cross with its player's leaving.
    /// It may not have heard of a member's latest kill yet, so that fewer count only when it stays with that.
    public void HearCards(int cards)
    {
        int over = TeamCards - cards;
        if (over <= 0 || over == doubtful) TeamCards = cards;
        doubtful = over;
    }

    /// The members forget their own kills.
    public void BeginRound() => killsOfThoseWhoLeft = doubtful = 0;

    bool Remove(PlayerManager player)
    {
        player.playerMissionProgress.killsChanged -= Tell;
        return PlayerList.Remove(player);
    }

    void Tell() => scored?.Invoke();
}
