namespace Ferrowind.Careless;

/// Waits for what comes in every match.
sealed class Moments(Life life)
{
    const float LongestWay = 60, LongestRound = 150, IntoRound = 15, AlmostOver = 2.5f, Reading = 7;

    public void Await(Seat seat, Moment moment)
    {
        switch (moment)
        {
            case Moment.ArenaLoads: Until(() => seat.Sight.IsInMatch || Sees(seat, () => NetworkManager.Instance.gameIsGoingToStartAlreadyCalled)); break;
            case Moment.RoundBegins: Until(() => Plays(seat)); break;
            case Moment.FirstSeconds:
                Until(() => Plays(seat));
                life.Run(1 + life.Plan.Seed / 10 % 4);
                break;
            case Moment.MidRound:
                Until(() => Plays(seat));
                life.Run(IntoRound);
                break;
            case Moment.Gate: Until(() => !Plays(seat) || Sees(seat, () => GameManager.Instance!.isNotificationGiven)); break;
            case Moment.LastSeconds: Until(() => !Plays(seat) || Sees(seat, () => RoundClock.Instance.Remaining.TotalSeconds < AlmostOver)); break;
            case Moment.ScoreboardComes:
                if (!Until(() => !Plays(seat), LongestRound)) life.Blame("a round doesn't end", $"{seat.Number} at {seat.Sight}");
                break;
            case Moment.Scoreboard:
                Until(() => !Plays(seat));
                life.Run(Reading);
                break;
            case Moment.NextRoundBegins:
                if (!Until(() => Plays(seat) || !seat.Sight.IsInMatch || LeadsElsewhere(seat)))
                    life.Blame("the next round doesn't begin", $"{seat.Number} at {seat.Sight}");
                break;
            case Moment.ArenaChanges: Until(() => LeadsElsewhere(seat) || Plays(seat)); break;
        }
    }

    /// In all games, as the one that decides would tell it.
    public void Hasten(float seconds)
    {
        foreach (var seat in life.Seats.Where(seat => seat.IsOpen && Plays(seat)))
            seat.World.Ask(() => { RoundClock.Instance.Correct((int)seconds); return true; });
    }

    public static bool IsThere(Seat seat) => seat.IsOpen && Sees(seat, () => GameManager.Instance is { LocalPlayer: not null });

    /// A round runs, and he takes part in it.
    public static bool Plays(Seat seat) => seat.IsOpen && Sees(seat, () => GameManager.Instance is { LocalPlayer: not null, isRoundClosed: false });

    /// After two rounds of quick play, or a mission, the scoreboard doesn't lead to the next round.
    public static bool LeadsElsewhere(Seat seat) => Sees(seat, () => MainMenuManager.Instance.scoreboardPanel.playAgainButton.Object.ActiveInHierarchy);

    /// To the frame: some faults need a mishap right at that moment.
    bool Until(Func<bool> condition, float limit = LongestWay)
    {
        for (float passed = 0; passed < limit && !condition(); passed += life.Plan.Frame) life.Run(life.Plan.Frame);
        return condition();
    }

    static bool Sees(Seat seat, Func<bool> question) => seat.World.Ask(question);
}
