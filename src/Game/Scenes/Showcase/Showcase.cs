using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The engine's own stage: one walks through an arena in which soldiers fight and things fall and break. It is its visual test
/// and its benchmark, and stays small.
static class Showcase
{
    public const string SceneName = "Showcase";
    const int Soldiers = 8, Crates = 12;

    /// On the village's square.
    static readonly Vector3 middle = new(2, 3.3f, 0);

    public static void Build(SceneBuilder scene)
    {
        Arena.Build(scene, MapHolder.Instance.Find("AfghanistanMaze")!);
        for (int i = 0; i < Soldiers; i++) Guard.Build(scene, i, middle + new Vector3(i * 3 - 10, 0, 2.5f + i % 3 * 2));
        for (int i = 0; i < Crates; i++) Crate.Build(middle + new Vector3(i % 4 * 1.9f, 0.9f + i / 4 * 1.85f, 9));
        Walker.Build(scene, middle - new Vector3(3.5f, 0, 12.4f));
        WidgetPanel.Build(FullScreen("Widgets"));
    }
}
