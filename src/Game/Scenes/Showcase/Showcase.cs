using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The engine's own stage: one walks through an arena in which soldiers fight and things fall and break. It is its visual test
/// and its benchmark, and stays small.
static class Showcase
{
    public const string SceneName = "Showcase";
    const int Soldiers = 8, Crates = 12;

    public static void Build(SceneBuilder scene)
    {
        var world = World.Current;
        var sun = DesertLight.Build(scene);
        var arena = world.Assets.Model("models/maps/desert")?.Copy() ?? scene.Add("Plain");
        arena.Add<Scenery>();
        arena.Add<Ground>();

        for (int i = 0; i < Soldiers; i++) Guard.Build(scene, i);
        for (int i = 0; i < Crates; i++) Crate.Build(new(6 + i % 4 * 1.9f, 0.9f + i / 4 * 1.85f, 5));
        Walker.Build(scene, new(0, 0.1f, -24));
        WidgetPanel.Build(FullScreen("Widgets"), sun);
    }
}
