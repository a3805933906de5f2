using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Scenes;

/// The engine's own stage: an arena with soldiers in it.
static class Showcase
{
    public static void Build(SceneBuilder scene)
    {
        var world = World.Current;
        world.Atmosphere.Sky = world.Assets.Load<Texture>("textures/desert_sky");
        world.Atmosphere.Probe = world.Assets.Load<Texture>("textures/desert_probe") is { } probe ? new(probe, 80) : null;
        world.Atmosphere.Ambient = world.Atmosphere.Ground = Colour.White;
        world.Atmosphere.Fog = Colour.Parse("#e6cda6");
        world.Atmosphere.FogStart = 100;
        world.Atmosphere.FogEnd = 500;

        var sun = scene.Add("Sun").Add<Light>();
        sun.Kind = LightKind.Sun;
        sun.Colour = Colour.Parse("#ffdca0");
        sun.Intensity = 1.4f;
        sun.Transform.LookAt(-new Vector3(-0.485f, 0.616f, 0.621f));

        world.Assets.Model("models/maps/desert")?.Copy().Add<Scenery>();
        string[] soldiers = ["ranger", "viper", "nomad", "frost", "hazard", "raven", "rook", "coral"];
        for (int i = 0; i < soldiers.Length; i++)
            world.Assets.Model("models/soldiers/" + soldiers[i])?.Copy(new(i * 2.5f - 9, 0, -20 + i % 3 * 3), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));

        var eye = scene.Add("Camera").Add<Camera>();
        eye.Transform.Position = new(0, 3.2f, -24);
    }
}
