namespace Ferrowind.Tests;

/// Writes down every callback that it gets, and does in them what a test asks for.
class Diary : Component
{
    static readonly WorldValue<List<string>> lines = new(() => []);

    public readonly Dictionary<string, Action<Diary>> On = [];
    public string Title = "";

    public static List<string> Lines => lines.Value;

    /// What has been written since the last reading.
    public static string Read()
    {
        string all = string.Join(" ", Lines);
        Lines.Clear();
        return all;
    }

    protected override void OnCreate() => Write("create");
    protected override void OnEnable() => Write("enable");
    protected override void OnStart() => Write("start");
    protected override void OnPhysicsStep() => Write("physics");
    protected override void OnFrame() => Write("frame");
    protected override void OnLateFrame() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");
    protected override void OnSeen() => Write("seen");

    void Write(string what)
    {
        Lines.Add($"{(Title == "" ? Name : Title)}.{what}");
        if (On.TryGetValue(what, out var act)) act(this);
    }
}
