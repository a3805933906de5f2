namespace Ferrowind;

/// Who leads: more kills first, then fewer deaths. Equals stand by their numbers, so that all games show and pay them alike.
public sealed class PlayerManagerOrderingClassOnKillCount : IComparer<PlayerManager>
{
    public int Compare(PlayerManager? x, PlayerManager? y) => Rank(x!).CompareTo(Rank(y!));

    static (int, int, int) Rank(PlayerManager player) => (-player.playerMissionProgress.NoOfKills, player.playerMissionProgress.NoOfDeaths, player.playerId.Id);
}
