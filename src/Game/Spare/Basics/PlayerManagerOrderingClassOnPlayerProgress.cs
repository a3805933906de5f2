namespace Ferrowind;

/// Fewest kills and wins first.
public sealed class PlayerManagerOrderingClassOnPlayerProgress : IComparer<PlayerManager>
{
    public int Compare(PlayerManager? x, PlayerManager? y) => Progress(x!).CompareTo(Progress(y!));

    static int Progress(PlayerManager player) => player.playerMissionProgress.NoOfKills + player.playerMissionProgress.NoOfWins;
}
