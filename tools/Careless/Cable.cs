using Ferrowind.Engine.Network;

namespace Ferrowind.Careless;

/// Joins a game to all others.
sealed class Cable(World world)
{
    const float Delay = 0.08f, Jitter = 0.06f, Loss = 0.05f;

    Line? line;
    float cut;

    public void Cut(float seconds) => (Lay().IsCut, cut) = (true, seconds);

    public void Worsen()
    {
        var bad = Lay();
        (bad.Delay, bad.Jitter, bad.Loss) = (Delay, Jitter, Loss);
    }

    public void Pass(float seconds)
    {
        if (cut > 0 && (cut -= seconds) <= 0) line!.IsCut = false;
    }

    /// Once: what is under way would be lost with an old one.
    Line Lay() => line ??= world.Lan.Line = world.Rooms.Line = new(world.Options.Seed);
}
