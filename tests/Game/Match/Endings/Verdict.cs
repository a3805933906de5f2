namespace Ferrowind.Tests;

/// What must hold whenever a round ends, and when the next one begins.
static class Verdict
{
    const float UntilClosed = 20, UntilBoardShows = 2, UntilNextRound = 45, UntilAllHaveHeard = 2;
    const int FullRound = 120, FirstSeconds = 12;

    static GameManager Match => GameManager.Instance!;
    static ScoreboardPanel Board => MainMenuManager.Instance.scoreboardPanel;

    /// All see the same result, and each has got once what it promises him. The accounts are those of before, the winners may be unknown.
    public static void Ends(Company company, Account[] before, bool[]? winners = null)
    {
        company.Await("the round ends for all", () => company.Ask(() => Match.isRoundClosed).All(closed => closed), UntilClosed);
        company.Run(UntilBoardShows);
        CheckBoards(company);
        bool[] won = company.Ask(() => Board.victoryText.Object.Active);
        if (winners != null) Assert.Equal(winners, won);
        Assert.Equal(before.Zip(company.Ask(() => Board.Total), won).Select(due => due.First.After(due.Second, due.Third)), company.Ask(Account.Read));
    }

    /// It has its full time, and everybody is there and alive.
    public static void NextBegins(Company company)
    {
        company.Await("the next round begins for all", () => company.Ask(() => Match.isRoundClosed).All(closed => !closed), UntilNextRound);
        company.Run(UntilAllHaveHeard);
        company.Check(company.Ask(() => Match.playerList.Count).Distinct().Count() == 1, "Some see more players than others");
        company.Check(company.Ask(() => Match.playerList.Values.All(player => player.IsAlive() && !player.isPlayerHidden)).All(fine => fine),
            "Somebody is dead or unseen");
        var areNew = company.Ask(() => Match.playerList.Values.All(player => player.playerMissionProgress is { NoOfKills: 0, NoOfDeaths: 0 }));
        company.Check(areNew.All(isNew => isNew), "Old kills or deaths");
        company.Check(company.Ask(() => InGamePlayUi.Instance.Object.ActiveInHierarchy && !Board.Object.ActiveInHierarchy).All(shows => shows),
            "The display is missing");
        Assert.All(company.Ask(() => RoundClock.Instance.Remaining.TotalSeconds), left => Assert.InRange(left, FullRound - FirstSeconds, FullRound));
    }

    /// All see the same list, and themselves once in it.
    static void CheckBoards(Company company)
    {
        string[] seen = company.Ask(() =>
            string.Join("\n",
                new[] { Board.containerTransform, Board.victoriousTeamContainer, Board.defeatedTeamContainer }.SelectMany(Rows).Select(Describe)));
        company.Check(seen[0] != "" && seen.Distinct().Count() == 1, "The scoreboards differ:\n" + string.Join("\n\n", seen));
        Assert.All(company.Ask(() => World.Current.Objects.All<ScoreboardPlayer>().Count(row => row.Object.ActiveInHierarchy && row.border.Active)),
            own => Assert.InRange(own, 0, 1));

        static IEnumerable<ScoreboardPlayer> Rows(RectTransform list) =>
            Enumerable.Range(1, list.Count - 1).Select(i => list[i].Object.Get<ScoreboardPlayer>()!);
        static string Describe(ScoreboardPlayer row) => $"{row.rankText!.Value} {row.playerNameText.Value} {row.killsText.Value}/{row.deathText.Value}";
    }
}
