namespace Ferrowind;

/// Whether it can be true that another game's player has died once more: he has to come back first, and then nothing hurts him for a while.
public sealed class DeathPace
{
    public const float LeastSecondsDead = 2;

    /// A line or a game may stand still for so long, and then all that has happened meanwhile is heard at once.
    const double LongestDelay = 10;

    double nextDeath = double.MinValue;

    /// Counts this death, unless it comes too soon.
    public bool Allows(double now)
    {
        if (now < nextDeath) return false;
        nextDeath = Math.Max(nextDeath, now - LongestDelay) + LeastSecondsDead + UpdateChecker.ShieldTimer;
        return true;
    }
}
