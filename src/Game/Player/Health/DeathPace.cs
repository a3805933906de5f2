namespace Ferrowind;

/// Whether it can be true that another game's player has died once more: he has to come back first, and then nothing hurts him for a while.
/// A line or a game may stand still, and then all that has happened meanwhile is heard at once.
public sealed class DeathPace
{
    public const float LeastSecondsDead = 2;

    const double UsualDelay = 2, LongestDelay = 10, CatchingUp = 1;

    double nextDeath = double.MinValue, lateUntil = double.MinValue, heard = double.MaxValue, delay;

    /// His game has told anything about him.
    public void Hear(double now)
    {
        if (now - heard > UsualDelay) (delay, lateUntil) = (Math.Min(now - heard, LongestDelay), now + CatchingUp);
        heard = now;
    }

    /// Counts this death, unless it comes too soon.
    public bool Allows(double now)
    {
        Hear(now);
        if (now < nextDeath) return false;
        double died = now - (now < lateUntil ? delay : UsualDelay); // at the earliest
        nextDeath = Math.Max(nextDeath, died) + LeastSecondsDead + UpdateChecker.ShieldTimer;
        return true;
    }
}
