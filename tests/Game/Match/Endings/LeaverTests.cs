namespace Ferrowind.Tests;

/// Who comes or goes at the worst moment harms neither the round nor the next one.
public sealed class LeaverTests
{
    const float UntilClosed = 20, UntilNextRound = 45, UntilInRoom = 15, UntilAllHaveHeard = 2;

    static GameManager Match => GameManager.Instance!;

    [Fact]
    public void Who_is_alone_in_a_room_of_friends_waits_for_them()
    {
        using var company = new Company(Road.PrivateRoom, GameMode.DeathMatch, 2).Begin();
        var host = company.Games[0];
        Assert.False(IsWaiting());
        company.Leave(company.Games[1]);
        company.Run(UntilAllHaveHeard);
        Assert.True(IsWaiting(), company.ToString());
        company.Follow();
        company.Settle();
        Assert.False(IsWaiting());

        bool IsWaiting() => host.Ask(() => InGamePlayUi.Instance.waitingForOther.ActiveInHierarchy);
    }

    [Fact]
    public void The_dead_of_a_survival_match_come_back_with_its_next_round()
    {
        using var company = new Company(Road.QuickPlay, GameMode.SurvivalMatch, 2).Begin();
        var (winner, dead) = (company.Games[0], company.Games[1]);
        string room = winner.Rooms.Current!.Name;
        company.Kill(winner, Company.Own(dead));
        company.Quit(dead);
        Assert.NotEqual(room, PlayAgain());

        company.Hurry(2);
        company.Await("the round ends", () => winner.Ask(() => Match.isRoundClosed), UntilClosed);
        company.Await("the next one begins", () => winner.Ask(() => !Match.isRoundClosed), UntilNextRound);
        company.Quit(dead);
        Assert.Equal(room, PlayAgain());

        string PlayAgain()
        {
            OnlinePlayers.Play(dead, GameMode.SurvivalMatch);
            company.Await("he can act", () => OnlinePlayers.CanAct(dead), UntilInRoom);
            return dead.Rooms.Current!.Name;
        }
    }
}
