namespace Ferrowind;

/// A bot needs a moment to grasp whom it sees before it shoots. Who was out of sight for a while surprises it again.
sealed class Attention(BaseScript bot)
{
    const float ShortestMoment = 0.13f, LongestMoment = 0.23f, SecondsToForget = 1;

    double lastSight = double.NegativeInfinity, readyAt;

    /// Asked as long as the enemy can be seen.
    public bool IsReady()
    {
        double now = bot.World.Time.Now;
        if (now - lastSight > SecondsToForget) readyAt = now + float.Lerp(LongestMoment, ShortestMoment, bot.Talent);
        lastSight = now;
        return now >= readyAt;
    }
}
