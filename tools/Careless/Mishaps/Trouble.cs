namespace Ferrowind.Careless;

/// A life's part of the table of all mishaps at all moments: one cell of the round, and one of its end.
sealed record Trouble(Road Road, GameMode Mode, Cell InRound, Cell AtItsEnd)
{
    /// They share no divisor with any number of cells, so that each comes once before one comes again, and a few lives are spread over the whole table.
    const int StepInRound = 61, StepAtItsEnd = 123;
    const int BetweenMatches = 17;

    /// Only some roads offer a choice of modes.
    static readonly (Road Road, GameMode Mode)[] matches =
    [
        .. Meeting.Modes.Select(mode => (Road.Quick, mode)), .. Meeting.Modes.Select(mode => (Road.Rooms, mode)),
        (Road.Private, GameMode.DeathMatch), (Road.Lan, GameMode.DeathMatch),
    ];

    static readonly Moment[] inRound = [Moment.ArenaLoads, Moment.RoundBegins, Moment.FirstSeconds, Moment.MidRound];
    static readonly Moment[] atItsEnd = [Moment.LastSeconds, Moment.ScoreboardComes, Moment.Scoreboard, Moment.NextRoundBegins];

    public bool NeedsFour => InRound.Whose == Whose.TwoAtOnce || AtItsEnd.Whose == Whose.TwoAtOnce;

    /// Neighbouring numbers differ in everything.
    public static Trouble Of(int number)
    {
        var (turn, match) = Math.DivRem(number, matches.Length);
        var (road, mode) = matches[match];
        turn += match * BetweenMatches;
        return new(road, mode,
            Find(GameModeInjector.RulesOf(mode) is { CanPlayerOpenGate: true } ? [.. inRound, Moment.Gate] : inRound, turn * StepInRound),
            Find(road == Road.Quick ? [.. atItsEnd, Moment.ArenaChanges] : atItsEnd, turn * StepAtItsEnd));
    }

    static Cell Find(Moment[] moments, int number)
    {
        var (mishaps, people) = (Enum.GetValues<Mishap>(), Enum.GetValues<Whose>());
        number %= moments.Length * mishaps.Length * people.Length;
        return new(mishaps[number % mishaps.Length], people[number / mishaps.Length % people.Length], moments[number / mishaps.Length / people.Length]);
    }
}
