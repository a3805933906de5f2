namespace Ferrowind.Engine;

/// A time of day that never goes back. It goes on by what passes on the computer's clock, even when that is set to another date,
/// and who sets it forward and back again and again gains no time by it.
sealed class SteadyTime(DateTime latest, DateTime counted)
{
    /// More at once means that the program was closed, the computer asleep, or its clock set.
    static readonly TimeSpan longestStep = TimeSpan.FromMinutes(1);

    DateTime latest = latest, own = counted < latest ? counted : latest;

    /// Was counted before the clock was set back once more, and has to pass again.
    TimeSpan owed;

    /// How far the computer's own time is counted. With it and the latest time the next start of the program goes on from here.
    public DateTime Counted => own + owed;

    /// From what the computer's clock says now. No two answers are the same.
    public DateTime Read(DateTime now)
    {
        var (ahead, passed) = (latest - own, now - own);
        own = now;
        if (passed > ahead / 2)
        {
            owed = TimeSpan.Zero; // the clock is where it was before it was set back
            return latest = now > latest ? now : latest.AddTicks(1);
        }
        if (passed < TimeSpan.Zero && -passed <= ahead) owed -= passed; // once is forgiven
        if (passed > longestStep)
        {
            var paid = passed < owed ? passed : owed;
            (passed, owed) = (passed - paid, owed - paid);
        }
        return latest = passed > TimeSpan.Zero ? latest + passed : latest.AddTicks(1);
    }
}
