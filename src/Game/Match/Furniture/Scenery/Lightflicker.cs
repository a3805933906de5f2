namespace Ferrowind;

/// A lamp with a loose contact; each flickers in its own way.
public sealed class Lightflicker : Component
{
    const float Lines = 6;

    public float minFlickerIntensity = 0.5f, maxFlickerIntensity = 2.5f;

    float randomintensity;

    protected override void OnStart() => randomintensity = World.Random.Range(0, Lines);

    protected override void OnFrame()
    {
        if (Object.Get<Light>() is { } mylight)
            mylight.Intensity = FastImplementations.Lerp(minFlickerIntensity, maxFlickerIntensity, PerlinNoise.At(randomintensity, (float)Time.Now));
    }
}
