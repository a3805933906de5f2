namespace Ferrowind;

/// Late afternoon over the desert village.
static class DesertLight
{
    const float HalfOfProbe = 80;

    static readonly Colour sunColour = Colour.Parse("#ffdca0"), haze = Colour.Parse("#e6cda6");
    static readonly Vector3 towardsSun = new(-0.485f, 0.616f, 0.621f);

    public static Light Build(SceneBuilder scene)
    {
        var (air, assets) = (World.Current.Atmosphere, World.Current.Assets);
        (air.Sky, air.Fog, air.FogStart, air.FogEnd) = (assets.Load<Texture>("textures/desert_sky"), haze, 100, 500);
        air.Ambient = air.Ground = Colour.White;
        if (assets.Load<Texture>("textures/desert_probe") is { } probe) air.Probe = new(probe, HalfOfProbe);
        var sun = scene.Add("Sun").Add<Light>(light => (light.Kind, light.Colour, light.Intensity) = (LightKind.Sun, sunColour, 1.4f));
        sun.Transform.LookAt(-towardsSun);
        return sun;
    }
}
