namespace Ferrowind.Tests;

/// In every mode and on every road a round ends as it should, pays everybody once, and another one follows.
/// EVERY_ENDING=1 in the environment plays all of them, else it is a share in which each occurs.
public sealed class EndingTests
{
    const float UntilAllHaveHeard = 2, UntilAllAreBack = 25, UntilTold = 15;
    const int LastSeconds = 4;

    static readonly (Road, GameMode, Ending)[] share =
    [
        (Road.Alone, GameMode.HardcoreMode, Ending.AllOthersDead),
        (Road.QuickPlay, GameMode.SurvivalMatch, Ending.Gate),
        (Road.QuickPlay, GameMode.TeamdeathMatch, Ending.FirstLeaves),
        (Road.Room, GameMode.SurvivalMatch, Ending.AllOthersDead),
        (Road.Room, GameMode.HardcoreMode, Ending.OneComesLate),
        (Road.Room, GameMode.TeamdeathMatch, Ending.Clock),
        (Road.PrivateRoom, GameMode.DeathMatch, Ending.AllButOneLeave),
        (Road.LocalNetwork, GameMode.DeathMatch, Ending.GuestLeaves),
    ];

    /// Who plays alone meets nobody who could come or go.
    static IEnumerable<(Road, GameMode, Ending)> Every =>
        from road in Enum.GetValues<Road>()
        from ending in Enum.GetValues<Ending>()
        where road != Road.Alone || ending <= Ending.Gate
        from mode in road is Road.PrivateRoom or Road.LocalNetwork
            ? [GameMode.DeathMatch] : new[] { GameMode.DeathMatch, GameMode.TeamdeathMatch, GameMode.HardcoreMode, GameMode.SurvivalMatch }
        select (road, mode, ending);

    public static IEnumerable<object[]> Rounds =>
        (Environment.GetEnvironmentVariable("EVERY_ENDING") == null ? share : Every).Select(round => new object[] { round.Item1, round.Item2, round.Item3 });

    static GameManager Match => GameManager.Instance!;

    [Theory, MemberData(nameof(Rounds))]
    public void A_round_ends_and_another_one_follows(Road road, GameMode mode, Ending ending)
    {
        int players = road == Road.Alone ? 1 : ending is Ending.FirstLeaves or Ending.GuestLeaves or Ending.AllButOneLeave ? 3 : 2;
        using var company = new Company(road, mode, players).Begin();
        if (ending == Ending.FirstLeaves && road == Road.LocalNetwork)
        {
            LeaveGuestsAlone(company);
            return;
        }
        if (ending == Ending.OneComesLate) ComeLate(company);
        if (ending == Ending.FirstLeaves || ending == Ending.AllButOneLeave && road != Road.LocalNetwork) company.Leave(company.Games[0]);
        while (ending == Ending.GuestLeaves && company.Games.Count > 2 || ending == Ending.AllButOneLeave && company.Games.Count > 1)
            company.Close(company.Games[^1]);
        company.Run(UntilAllHaveHeard);

        var before = company.Ask(Account.Read);
        var best = company.Games[^1];
        int team = best.Ask(() => Match.LocalPlayer!.playerId.TeamId);
        int[] rivals = Company.Rivals(best);
        company.Kill(best, ending is Ending.AllOthersDead or Ending.Gate ? rivals : [.. rivals.Take(1)]);
        if (ending == Ending.AllOthersDead) Survive(company, best);
        if (ending == Ending.Gate) OpenGate(company, best);
        if (mode != GameMode.SurvivalMatch || ending is not (Ending.AllOthersDead or Ending.Gate)) company.Hurry(LastSeconds);

        Verdict.Ends(company, before,
            company.Ask(() => rivals.Length > 0 && (mode == GameMode.TeamdeathMatch ? Match.LocalPlayer!.playerId.TeamId == team : World.Current == best)));
        Verdict.NextBegins(company);
    }

    /// In survival nobody comes back, and the round is over when the last one dies, too.
    static void Survive(Company company, World survivor)
    {
        if (company.Mode != GameMode.SurvivalMatch)
        {
            company.Await("all are back",
                () => company.Ask(() => Match.playerList.Values.All(player => player.IsAlive())).All(alive => alive), UntilAllAreBack);
            return;
        }
        company.Run(10);
        company.Check(company.Ask(() => Match.playerList.Values.Count(player => player.IsAlive())).All(alive => alive == 1), "Somebody came back");
        SeveralGames.Do(survivor, () => Match.LocalPlayer!.playerHealth.TakeFullDamage());
    }

    static void OpenGate(Company company, World last)
    {
        company.EnterGate(last);
        company.Run(2); // the others see him cross the whole arena
        Assert.All(company.Ask(() => MazeManager.Instance!._currentMaze!.gate!.isGateOpened),
            isOpen => Assert.Equal(company.Mode == GameMode.SurvivalMatch, isOpen));
    }

    /// A local match lets nobody in, and says so.
    static void ComeLate(Company company)
    {
        var late = company.Follow();
        if (company.Road != Road.LocalNetwork)
        {
            company.Settle();
            return;
        }
        company.Await("he is told", () => late.Ask(() => MainMenuManager.Instance.errorPopup.Object.ActiveInHierarchy), UntilTold);
        company.Close(late);
    }

    /// Without its host a local match is over. The guests are told, and back where they can join another one.
    static void LeaveGuestsAlone(Company company)
    {
        company.Leave(company.Games[0]);
        company.Await("the guests are told",
            () => company.Ask(() => MainMenuManager.Instance.errorPopup.Object.ActiveInHierarchy && GameManager.Instance == null).All(told => told), UntilTold);
    }
}
