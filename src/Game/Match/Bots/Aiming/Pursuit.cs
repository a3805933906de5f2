namespace Ferrowind;

/// How a bot's body follows an enemy: round to him, and along with his movement. It takes a moment to see that he goes another way,
/// and its hands aren't steady.
sealed class Pursuit(BaseScript bot)
{
    const float QuickestToGrasp = 0.1f, SlowestToGrasp = 0.35f, FastestAlong = 120;
    const float Roughly = 1, SlowTurn = 3, QuickTurn = 20, Fastest = 600, MostSway = 170, Unsteadiest = 1.22f, SecondsOfSway = 0.4f, SwayEase = 10;

    float? heading;
    float seen, along, sway, swayTo;
    double nextSway;

    /// Forgets the enemy's movement.
    public void Stop() => (heading, along) = (null, 0);

    /// Sees in each frame how fast the way to the enemy turns.
    public void Watch(Vector3 way, float seconds)
    {
        if (seconds <= 0) return;
        float next = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        seen = heading is { } last ? Math.Clamp(Utility.ShortestTurn(last, next) / seconds, -FastestAlong, FastestAlong) : 0;
        heading = next;
    }

    /// Further degrees in a step of so many seconds, given by how much the gun is off, and how far the aim has turned the body in it.
    public float Turn(float off, float turned, float seconds)
    {
        float most = MathF.Max(0, Fastest * seconds - MathF.Abs(turned));
        float rest = MathF.CopySign(MathF.Max(0, MathF.Abs(off) - Roughly), off) * MathF.Min(1, float.Lerp(SlowTurn, QuickTurn, bot.Talent) * seconds);
        return seconds <= 0 ? 0 : Math.Clamp((Follow(seconds) + Sway(seconds)) * seconds + rest, -most, most);
    }

    float Follow(float seconds) => along += (seen - along) * MathF.Min(1, seconds / float.Lerp(SlowestToGrasp, QuickestToGrasp, bot.Talent));

    /// Nobody's hands are quite steady, least of all those of the less able. They wander, never by jerks.
    float Sway(float seconds)
    {
        if (bot.World.Time.Now >= nextSway)
        {
            nextSway = bot.World.Time.Now + SecondsOfSway;
            swayTo = bot.World.Random.Range(-MostSway, MostSway) * (Unsteadiest - bot.Talent);
        }
        return sway += (swayTo - sway) * MathF.Min(1, seconds * SwayEase);
    }
}
