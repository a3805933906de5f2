namespace Ferrowind.Tools;

/// Takes the picture of a whole arena from above, north on top, for the small map: without haze, and without roofs over rooms.
sealed class MapPainter : Component
{
    public const string SceneName = "Map";
    const float Above = 90;
    const int Settling = 6;

    string file = "";
    int frames;

    public static void Register(World world, string scene, string file, bool withRoofs)
    {
        GameContent.Register(world);
        var map = MapHolder.Instance.Find(scene) ?? throw new FormatException($"There is no arena {scene}.");
        world.Scenes.Define(SceneName, builder =>
        {
            var arena = Arena.Build(builder, map);
            foreach (var roof in arena.Places("roof")) roof.Object.Active = withRoofs;
            foreach (var far in arena.Places("static")) far.Object.Active = far.Object.Name is not ("static_back" or "static_land");
            world.Atmosphere.Sky = null;
            (world.Atmosphere.FogStart, world.Atmosphere.FogEnd) = (10_000, 20_000);
            var eye = builder.Add("Eye");
            (eye.Transform.Position, eye.Transform.Angles) = (new(0, Above, 0), new(90, 0, 0));
            eye.Add<Camera>(c => (c.Orthographic, c.OrthographicSize, c.Background) = (true, Reach(map), Colour.Black));
            eye.Add<MapPainter>(p => p.file = file);
        });
    }

    /// From the middle to the picture's edge, in units.
    static float Reach(MapRow map) => Math.Max(map.size.X, map.size.Y) / 2;

    protected override void OnFrame()
    {
        if (++frames == Settling) World.Device.Desktop!.Capture(file);
        if (frames > Settling) World.Device.Quit();
    }
}
