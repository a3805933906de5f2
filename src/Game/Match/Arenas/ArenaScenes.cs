namespace Ferrowind;

/// Each arena is one file and three scenes: alone, on the local network, online.
static class ArenaScenes
{
    public static void Define(SceneSet scenes)
    {
        foreach (var map in MapHolder.Instance.maps)
        {
            scenes.Define(map.mazeName, scene => ArenaScene.Build(scene, map));
            foreach (var kind in new[] { MatchKind.Lan, MatchKind.Online })
                scenes.Define($"{map.mazeName}{kind}", scene => ArenaScene.Build(scene, map, kind));
        }
        foreach (var (name, mazeName) in MapHolder.Instance.secondNames)
            if (MapHolder.Instance.Find(mazeName) is { } map) scenes.Define(name, scene => ArenaScene.Build(scene, map));
    }
}
