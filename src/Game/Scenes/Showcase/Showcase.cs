using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The engine's own stage: one walks through an arena in which soldiers fight and things fall and break. It is its visual test
/// and its benchmark, and stays small.
static class Showcase
{
    public const string SceneName = "Showcase";
    const int Soldiers = 8, Crates = 12;

    static readonly Colour sunColour = Colour.Parse("#ffdca0"), haze = Colour.Parse("#e6cda6");
    static readonly Vector3 towardsSun = new(-0.485f, 0.616f, 0.621f);

    public static void Build(SceneBuilder scene)
    {
        var world = World.Current;
        (world.Atmosphere.Sky, world.Atmosphere.Fog) = (world.Assets.Load<Texture>("textures/desert_sky"), haze);
        (world.Atmosphere.FogStart, world.Atmosphere.FogEnd) = (100, 500);
        world.Atmosphere.Ambient = world.Atmosphere.Ground = Colour.White;
        if (world.Assets.Load<Texture>("textures/desert_probe") is { } probe) world.Atmosphere.Probe = new(probe, 80);

        var sun = scene.Add("Sun").Add<Light>(light => (light.Kind, light.Colour, light.Intensity) = (LightKind.Sun, sunColour, 1.4f));
        sun.Transform.LookAt(-towardsSun);

        var arena = world.Assets.Model("models/maps/desert")?.Copy() ?? scene.Add("Plain");
        arena.Add<Scenery>();
        arena.Add<Ground>();

        for (int i = 0; i < Soldiers; i++) Guard.Build(scene, i);
        for (int i = 0; i < Crates; i++) Crate.Build(new(6 + i % 4 * 1.9f, 0.9f + i / 4 * 1.85f, 5));
        Walker.Build(scene);
        WidgetPanel.Build(FullScreen("Widgets"), sun);
    }
}
