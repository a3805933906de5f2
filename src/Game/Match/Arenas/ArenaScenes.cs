namespace Ferrowind;

/// Each arena is one file and three scenes: alone, on the local network, online.
static class ArenaScenes
{
    public static void Define(SceneSet scenes)
    {
        foreach (var map in MapHolder.Instance.maps)
            foreach (string ending in new[] { "", "Lan", "Online" })
                scenes.Define(map.mazeName + ending, scene => ArenaScene.Build(scene, map));
        foreach (var (name, mazeName) in MapHolder.Instance.secondNames)
            if (MapHolder.Instance.Find(mazeName) is { } map) scenes.Define(name, scene => ArenaScene.Build(scene, map));
    }
}
