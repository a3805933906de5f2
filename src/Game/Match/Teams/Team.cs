namespace Ferrowind;

/// One of the two teams of a map.
public sealed class Team(int teamId, int enemyTeamId)
{
    readonly HashSet<PlayerManager.PlayerMissionProgressData> heard = [];

    /// Of those that stand in no member's own count some are known by what the game tells that decides.
    int killsOfThoseWhoLeft, killsOfUnknown, doubtful;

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
        get => TeamScore + killsOfThoseWhoLeft + killsOfUnknown;
        private set
        {
            int ofOthers = Math.Max(0, value - TeamScore);
            killsOfThoseWhoLeft = Math.Min(killsOfThoseWhoLeft, ofOthers);
            killsOfUnknown = ofOthers - killsOfThoseWhoLeft;
        }
    }

    /// Is he in this team?
    public bool ShuPlayerAATeamMaChe(PlayerManager player) => PlayerList.Contains(player);

    public void RegisterPlayer(PlayerManager player)
    {
        if (ShuPlayerAATeamMaChe(player)) return;
        PlayerList.Add(player);
        player.playerMissionProgress.killsChanged += Hear;
        if (player.playerMissionProgress.NoOfKills > 0) Know(player.playerMissionProgress);
        if (player.playerId.IsLocalPlayer())
        {
            aalocalPlayerNiRoomChe = true;
            foreach (var member in PlayerList) member.HuLocalPlayerNiRoomMaChu();
        }
        else if (aalocalPlayerNiRoomChe) player.HuLocalPlayerNiRoomMaChu();
        player.playerId.TeamId = TeamId;
        player.targetScript.Live()?.OnTeamAssigned(TeamId, EnemyTeamIds);
        scored?.Invoke(); // he brings his kills, and whose score it is the local player learns only now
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
        killsOfThoseWhoLeft++;
        scored?.Invoke();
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
    public void BeginRound() => killsOfThoseWhoLeft = killsOfUnknown = doubtful = 0;

    bool Remove(PlayerManager player)
    {
        player.playerMissionProgress.killsChanged -= Hear;
        return PlayerList.Remove(player);
    }

    void Hear(PlayerManager.PlayerMissionProgressData deeds)
    {
        Know(deeds);
        scored?.Invoke();
    }

    /// Who comes late is told all the kills of the team first, and then by each member what he has done of them.
    void Know(PlayerManager.PlayerMissionProgressData deeds)
    {
        if (heard.Add(deeds)) killsOfUnknown = Math.Max(0, killsOfUnknown - deeds.NoOfKills);
    }
}
