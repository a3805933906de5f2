namespace Ferrowind.Careless;

/// Friends meet, something happens to one of them, and soon all must be well again; then once more about the end of the round.
sealed class Trial(Life life, Hands hands, Random luck)
{
    const int Left = 9;
    const float ToFight = 8, AfterGate = 3, ToCatchUp = 1, Soon = 0.1f;

    readonly Trouble trouble = life.Plan.Trouble!;
    readonly Meeting meeting = new(life, hands, luck, life.Plan.Trouble!.Road, life.Plan.Trouble.Mode);

    /// Whom the mishap in the round has befallen already, on his way into it.
    readonly List<int> early = [];

    IEnumerable<int> Players => Enumerable.Range(0, life.Seats.Count);

    public void Live()
    {
        meeting.Comes += StrikeEarly;
        Meet();
        meeting.Comes -= StrikeEarly;
        if (early.Count > 0) Recover(early, trouble.InRound.Mishap);
        else Happen(trouble.InRound);
        BeWell();
        EndRound();
        BeWell();
        if (trouble.AtItsEnd.Moment == Moment.ArenaChanges) ChangeArena();
    }

    void Meet() => meeting.Meet(comesLate: trouble.Road != Road.Lan && luck.Next(3) == 0, Soon);

    void BeWell()
    {
        Do(0, Deed.Gather);
        Do(0, Deed.Try);
    }

    /// The others come while it lasts.
    void StrikeEarly(int who)
    {
        var (mishap, whose, moment) = trouble.InRound;
        if (moment > Moment.FirstSeconds || !Choose(whose).Contains(who)) return;
        Await(who, moment);
        Strike(who, mishap);
        early.Add(who);
    }

    int[] Happen(Cell cell)
    {
        var struck = Choose(cell.Whose);
        if (cell.Moment == Moment.Gate) LeaveAlone(struck[0]);
        Await(struck[0], cell.Moment);
        foreach (int who in struck) Strike(who, cell.Mishap);
        if (cell.Moment == Moment.LastSeconds) AwaitAll(Players.Except(struck), Moment.ScoreboardComes);
        Recover(struck, cell.Mishap);
        if (cell.Moment == Moment.Gate) Do(struck[0], Deed.Win, "", AfterGate);
        return struck;
    }

    /// The gate opens for the last one.
    void LeaveAlone(int who)
    {
        AwaitAll(Players, Moment.RoundBegins);
        Do(who, Deed.Wait, "", ToFight);
        foreach (int other in Players.Where(other => other != who)) Do(other, Deed.Die);
    }

    void Await(int who, Moment moment)
    {
        Do(who, Deed.Await, $"{moment}");
        if (LengthOf(moment) > 0 && luck.Next(2) == 0) Do(who, Deed.Wait, "", luck.NextSingle() * LengthOf(moment));
    }

    /// In seconds. What happens as it begins, and what later, may differ.
    static float LengthOf(Moment moment) => moment switch
    {
        Moment.ArenaLoads => 6,
        Moment.LastSeconds => 2.5f,
        Moment.Scoreboard => 8,
        _ => 0,
    };

    void Strike(int who, Mishap mishap)
    {
        switch (mishap)
        {
            case Mishap.Slow: Do(who, Deed.Slow, $"{LengthOf(mishap)}"); break;
            case Mishap.Freeze2 or Mishap.Freeze7 or Mishap.Freeze15: Do(who, Deed.Freeze, $"{LengthOf(mishap)}"); break;
            case Mishap.Cut3 or Mishap.Cut12: Do(who, Deed.Unplug, $"{LengthOf(mishap)}"); break;
            case Mishap.BadLine: Do(who, Deed.BadLine); break;
            case Mishap.Closed: Do(who, Deed.Again, "0"); break;
            case Mishap.GoneAndBack: Do(who, Deed.Leave); break;
            case Mishap.Death: Do(who, Deed.Die); break;
        }
    }

    static bool EndsMatch(Mishap mishap) => mishap is Mishap.Cut12 or Mishap.Closed or Mishap.GoneAndBack;

    /// In seconds.
    static int LengthOf(Mishap mishap) => mishap switch
    {
        Mishap.Freeze2 => 2,
        Mishap.Cut3 => 3,
        Mishap.Freeze7 => 7,
        Mishap.Slow or Mishap.Cut12 => 12,
        Mishap.Freeze15 => 15,
        _ => 0,
    };

    void Recover(IReadOnlyList<int> struck, Mishap mishap)
    {
        Do(struck[0], Deed.Wait, "", LengthOf(mishap) + ToCatchUp);
        if (!EndsMatch(mishap)) return;
        // A local match takes nobody in once it has begun, and ends with its host.
        bool isOver = trouble.Road == Road.Lan && struck.Contains(meeting.Host);
        foreach (int who in isOver ? Players : struck)
            if (mishap == Mishap.Cut12 || !struck.Contains(who)) Do(who, Deed.Ask);
        if (isOver)
        {
            if (mishap == Mishap.Cut12) Do(meeting.Host, Deed.Leave);
            Meet();
        }
        else if (trouble.Road != Road.Lan)
            foreach (int who in struck) meeting.Join(who);
    }

    void EndRound()
    {
        var cell = trouble.AtItsEnd;
        Do(0, Deed.Hasten, $"{Left}");
        if (cell.Moment != Moment.LastSeconds) AwaitAll(Players, Moment.ScoreboardComes);
        if (cell.Moment != Moment.ArenaChanges) Happen(cell);
        AwaitAll(Players, Moment.NextRoundBegins);
    }

    /// After two rounds of quick play a click leads to other players.
    void ChangeArena()
    {
        Do(0, Deed.Hasten, $"{Left}");
        AwaitAll(Players, Moment.ArenaChanges);
        foreach (int who in Players) Do(who, Deed.Want, "UiPlayAgain");
        var struck = Happen(trouble.AtItsEnd);
        foreach (int who in EndsMatch(trouble.AtItsEnd.Mishap) ? Players.Except(struck) : Players)
        {
            Do(who, Deed.Leave);
            meeting.Join(who);
        }
        BeWell();
    }

    void AwaitAll(IEnumerable<int> players, Moment moment)
    {
        foreach (int who in players) Do(who, Deed.Await, $"{moment}");
    }

    int[] Choose(Whose whose)
    {
        int leader = trouble.Road == Road.Lan ? meeting.Host : Players.FirstOrDefault(who => life.Seats[who].World.Rooms.IsMaster, meeting.Host);
        int[] guests = [.. meeting.Guests.Append(meeting.Host).Where(who => who != leader)];
        return whose switch
        {
            Whose.Leader => [leader],
            Whose.EarlyGuest => [guests[0]],
            Whose.LastGuest => [guests[^1]],
            _ => life.Plan.Seed / 10 % 2 == 0 ? [leader, guests[^1]] : guests[..2],
        };
    }

    void Do(int who, Deed deed, string what = "", float wait = Soon) => hands.Do(new(who, deed, what, wait));
}
