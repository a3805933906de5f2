namespace Ferrowind.Engine.Rendering.Device;

/// The light of one view, as the surface shaders need it: linear numbers, not colours of the screen.
internal sealed class Lighting
{
    const float Gamma = 2.2f;
    const float SunOnSmoke = 0.4f;
    /// A lamp that is stronger by this part than the strongest one left out gives all its light. So none goes on or off at once as one walks.
    const float Lead = 0.5f;

    readonly Vector4[] lampPlaces = new Vector4[Shaders.MostLamps];
    readonly Vector3[] lampLights = new Vector3[Shaders.MostLamps];
    readonly List<Light> lamps = [];
    readonly Comparison<Light> byStrength;
    Vector3 eye;
    int lampCount;

    public Lighting() => byStrength = (a, b) => Strength(b).CompareTo(Strength(a));

    /// From all around, over and under a surface.
    public Vector3 Above { get; private set; }
    public Vector3 Below { get; private set; }
    public Vector3 SunLight { get; private set; }
    public Quaternion SunRotation { get; private set; } = Quaternion.Identity;
    public Vector3 Fog { get; private set; }
    public Vector2 FogReach { get; private set; }

    /// The last number is 1 / the reach squared.
    public ReadOnlySpan<Vector4> LampPlaces => lampPlaces.AsSpan(0, lampCount);
    public ReadOnlySpan<Vector3> LampLights => lampLights.AsSpan(0, lampCount);

    public static Vector3 Linear(Colour colour) => new(MathF.Pow(colour.R, Gamma), MathF.Pow(colour.G, Gamma), MathF.Pow(colour.B, Gamma));

    /// Without a view only what all views share is of use.
    public void Gather(World world, CameraView? view, int mostLamps)
    {
        eye = view?.Eye ?? Vector3.Zero;
        var air = world.Atmosphere;
        Above = Linear(air.Ambient);
        Below = Linear(air.Ground);
        Fog = Linear(air.Fog);
        // A plan shows everything from equally far away: through the haze that lies before a view it would be pale all over.
        FogReach = view is { Camera.Orthographic: true } ? Vector2.Zero : new(air.FogStart, 1 / MathF.Max(air.FogEnd - air.FogStart, 1));
        SunLight = Vector3.Zero;
        lamps.Clear();
        foreach (var light in world.Stage.Lights)
        {
            if (light.Kind == LightKind.Point) lamps.Add(light);
            else (SunLight, SunRotation) = (Linear(light.Colour) * light.Intensity, light.Transform.Rotation);
        }
        if (view != null) PickLamps(view, mostLamps);
    }

    /// The light on smoke and beams at a place with this share of the light from all around.
    public FlatLight Flat(Vector3 around) => new(Develop((Above + Below) / 2 * around + SunLight * SunOnSmoke), Develop(Fog), FogReach, eye);

    /// The film curve of the surface shader.
    static Vector3 Develop(Vector3 light)
    {
        var root = Vector3.SquareRoot(light);
        return (root * 0.3233f + light * 4.094f) / (Vector3.One - root * 0.4101f + light * 4.2685f);
    }

    public void Apply(ShaderProgram program)
    {
        program.Set("eye", eye);
        program.Set("fromAbove", Above);
        program.Set("fromBelow", Below);
        program.Set("sunDirection", Vector3.Transform(-Vector3.UnitZ, SunRotation));
        program.Set("sunLight", SunLight);
        program.Set("fog", Fog);
        program.Set("fogReach", FogReach);
        program.Set("lamps", lampCount);
        program.Set("lampPlace", LampPlaces);
        program.Set("lampLight", LampLights);
    }

    /// The lamps that shine brightest at the eye, without those whose light falls beside the picture.
    void PickLamps(CameraView view, int most)
    {
        lamps.Sort(byStrength);
        float leftOut = lamps.Count > most ? Strength(lamps[most]) : 0;
        lampCount = 0;
        for (int i = 0; i < Math.Min(most, lamps.Count); i++)
        {
            var (lamp, place, reach) = (lamps[i], lamps[i].Transform.Position, new Vector3(lamps[i].Range));
            float share = Math.Clamp((Strength(lamp) - leftOut) / MathF.Max(leftOut * Lead, 1e-6f), 0, 1);
            if (share == 0 || !view.Frustum.Sees(new(place - reach, place + reach))) continue;
            lampPlaces[lampCount] = new(place, 1 / MathF.Max(lamp.Range * lamp.Range, 1e-3f));
            lampLights[lampCount++] = Linear(lamp.Colour) * lamp.Intensity * share;
        }
    }

    float Strength(Light lamp) => lamp.Intensity * lamp.Range * lamp.Range / (1 + Vector3.DistanceSquared(lamp.Transform.Position, eye));
}
