namespace Ferrowind.Tests;

/// Matches for tests.
static class Play
{
    /// A match that has just been chosen in the menu: its arena has loaded.
    public static MatchRun Match(string arena = "AfghanistanMaze", GameMode mode = GameMode.DeathMatch, int minutes = 1, int seed = 1) =>
        new(arena, mode, minutes, seed);
}
