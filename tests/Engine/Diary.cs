/*
 * Records the order of a component's callbacks for tests to compare. Each callback adds the
 * object's name and a word to one shared list, and Read joins the entries with spaces and empties
 * it, so each reading holds only what came since the last, such as "a.create a.enable".
 */
namespace Ferrowind.Tests;

/// Writes down every callback that it gets.
sealed class Diary : Component
{
    static readonly WorldValue<List<string>> lines = new(() => []);
    public static List<string> Lines => lines.Value;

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

    void Write(string what) => Lines.Add($"{Name}.{what}");
}
