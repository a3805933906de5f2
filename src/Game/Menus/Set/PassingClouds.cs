namespace Ferrowind;

/// Lets the sun grow weaker and stronger, as thin clouds do.
public sealed class PassingClouds : Component
{
    const float Pace = 0.15f, Weakest = 0.6f;

    Light sun = null!;
    float full;

    protected override void OnStart()
    {
        sun = Scenes.First<Light>()!;
        full = sun.Intensity;
    }

    protected override void OnFrame() => sun.Intensity = full * (Weakest + (1 - Weakest) * World.Random.Noise((float)Time.Now * Pace, 0));
}
