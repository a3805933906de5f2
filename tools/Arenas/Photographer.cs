namespace Ferrowind.Tools;

/// Stands where the list says, takes a picture, goes on.
sealed class Photographer : Component
{
    public const string SceneName = "Pictures";
    const int Settling = 20; // frames until everything has loaded, turned coarse or fine, and been found between walls

    readonly record struct View(string File, Vector3 Place, Vector3 Angles, float Field);

    Queue<View> views = [];
    int frames;

    public static void Register(World world, string scene, string file)
    {
        GameContent.Register(world);
        var map = MapHolder.Instance.Find(scene) ?? throw new FormatException($"There is no arena {scene}.");
        world.Scenes.Define(SceneName, builder =>
        {
            Arena.Build(builder, map);
            var eye = builder.Add("Eye");
            eye.Add<Camera>();
            eye.Add<Photographer>(p => p.views = new(File.ReadLines(file).Where(line => line.Trim().Length > 0).Select(Read)));
        });
    }

    static View Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float[] n = [.. words.Skip(1).Select(float.Parse)];
        return new(words[0], new(n[0], n[1], n[2]), new(n[3], n[4], 0), n.Length > 5 ? n[5] : 60);
    }

    protected override void OnFrame()
    {
        if (!views.TryPeek(out var view))
        {
            World.Device.Quit();
            return;
        }
        (Transform.Position, Transform.Angles) = (view.Place, view.Angles);
        Object.Get<Camera>()!.FieldOfView = view.Field;
        if (++frames % Settling != 0) return;
        World.Device.Desktop!.Capture(view.File);
        views.Dequeue();
    }
}
