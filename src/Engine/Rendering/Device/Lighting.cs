namespace Ferrowind.Engine.Rendering.Device;

/// The light of one view, as the surface shaders need it: linear numbers, not colours of the screen.
internal sealed class Lighting
{
    const float Gamma = 2.2f;
    const float SunOnSmoke = 0.4f;

    readonly Vector4[] lampPlaces = new Vector4[Shaders.MostLamps];
    readonly List<Light> lamps = [];
    Vector3 eye;
    readonly Vector3[] lampLights = new Vector3[Shaders.MostLamps];
    int lampCount;

    /// From all around, over and under a surface.
    public Vector3 Above { get; private set; }
    public Vector3 Below { get; private set; }
    public Vector3 SunLight { get; private set; }
    public Quaternion SunRotation { get; private set; } = Quaternion.Identity;
    public Vector3 Fog { get; private set; }
    public Vector2 FogReach { get; private set; }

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
        PickLamps(Math.Min(mostLamps, Shaders.MostLamps));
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
        program.Set("lampPlace", lampPlaces);
        program.Set("lampLight", lampLights);
    }

    /// The lamps that shine brightest at the eye.
    void PickLamps(int most)
    {
        for (lampCount = 0; lampCount < most && lamps.Count > 0; lampCount++)
        {
            int best = 0;
            for (int i = 1; i < lamps.Count; i++)
                if (Strength(lamps[i]) > Strength(lamps[best])) best = i;
            var lamp = lamps[best];
            lampPlaces[lampCount] = new(lamp.Transform.Position, 1 / MathF.Max(lamp.Range * lamp.Range, 1e-3f));
            lampLights[lampCount] = Linear(lamp.Colour) * lamp.Intensity;
            lamps.RemoveAt(best);
        }
        lampLights.AsSpan(lampCount).Clear();
    }

    float Strength(Light lamp) => lamp.Intensity * lamp.Range * lamp.Range / (1 + Vector3.DistanceSquared(lamp.Transform.Position, eye));
}
