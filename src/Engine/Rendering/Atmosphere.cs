using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Light and air of the present scene. Every scene starts with the plain daylight below.
public sealed class Atmosphere
{
    /// Light from all around, as colours of the screen; Ground is what comes from below.
    public Colour Ambient, Ground;
    public Colour Fog;
    /// Where the fog begins and where nothing else is left, in units.
    public float FogStart, FogEnd;
    /// A panorama, 360 degrees wide, from straight up to 22.5 degrees below the horizon.
    public Texture? Sky;
    /// The baked light that moving things stand in.
    public LightProbe? Probe;

    public Atmosphere() => Reset();

    internal void Reset()
    {
        Ambient = new(0.62f, 0.68f, 0.78f);
        Ground = new(0.45f, 0.42f, 0.4f);
        Fog = new(0.7f, 0.78f, 0.88f);
        FogStart = 150;
        FogEnd = 500;
        Sky = null;
        Probe = null;
    }
}
