namespace Ferrowind.Tests;

public sealed class WinnerTests(WinnerTests.Round round) : IClassFixture<WinnerTests.Round>
{
    /// Kills and deaths of the player and of his rivals.
    public static TheoryData<bool, (int, int), (int, int)[]> Verdicts => new()
    {
        { false, (0, 0), [] },
        { true, (1, 0), [] },
        { true, (3, 9), [(2, 0), (1, 0)] },
        { true, (0, 2), [(0, 5), (0, 3)] }, // nobody has a kill
        { true, (0, 0), [(0, 1)] },
        { false, (0, 0), [(1, 0), (0, 1)] },
        { false, (0, 0), [(0, 0)] },
        { true, (4, 2), [(4, 2), (1, 1)] }, // a tie
        { false, (4, 3), [(4, 2), (1, 1)] },
        { false, (2, 0), [(5, 9), (1, 0)] },
    };

    [Theory, MemberData(nameof(Verdicts))]
    public void Most_kills_win(bool wins, (int, int) own, (int, int)[] rivals) => round.Match.Do(() =>
    {
        var others = MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray();
        var absent = others[rivals.Length..];
        foreach (var other in absent) MatchRun.Manager.UnRegisterPlayer(other.playerId.UniqueId);
        foreach (var (other, score) in others.Zip(rivals)) Score(other, score);
        Score(MatchRun.Me, own);
        int victories = DataManager.Instance.Gamedata.Victories;
        Assert.Equal(wins, MatchRun.Manager.IsLocalPlayerWinner());
        Assert.Equal(victories + (wins ? 1 : 0), DataManager.Instance.Gamedata.Victories);
        foreach (var other in absent) MatchRun.Manager.RegisterPlayer(other.playerId.UniqueId, other);
    });

    static void Score(PlayerManager player, (int Kills, int Deaths) score) =>
        (player.playerMissionProgress.NoOfKills, player.playerMissionProgress.NoOfDeaths) = score;

    /// One match for all verdicts: no time passes in it.
    public sealed class Round : IDisposable
    {
        internal MatchRun Match { get; } = Play.Match().Begin();
        public void Dispose() => Match.Dispose();
    }
}
