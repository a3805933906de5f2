using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Input;

/// Plays keyboard and mouse: for tests and demonstrations. All goes the way of a real device, so dead controls stay dead.
/// What is called in one go happens in the next frame, but for a press and its release, which take a frame each.
public sealed class InputScript
{
    readonly World world;
    readonly Queue<Action?> steps = new(); // null: the rest waits for the next frame
    readonly bool[] isDown = new bool[KeyNames.Count];

    internal InputScript(World world) => this.world = world;

    internal Vector2? Pointer { get; private set; }
    internal Vector2 Moved { get; private set; }
    internal string Typed { get; private set; } = "";

    public void Down(Key key) => steps.Enqueue(() => isDown[(int)key] = true);
    public void Up(Key key) => steps.Enqueue(() => isDown[(int)key] = false);

    public void Tap(Key key)
    {
        Down(key);
        NextFrame();
        Up(key);
        NextFrame();
    }

    /// Moves the mouse by so many counts, right and up.
    public void Look(float x, float y) => steps.Enqueue(() => Moved += new Vector2(x, y));

    /// Puts the pointer on a point of the virtual screen.
    public void Point(float x, float y) => steps.Enqueue(() => MoveTo(new(x, y)));

    /// Points at an element, or at an object in front of the main camera, and presses the left button.
    public void Click(SceneObject element)
    {
        steps.Enqueue(() => MoveTo(MiddleOf(element)));
        Tap(Key.MouseLeft);
    }

    public void Type(string text)
    {
        steps.Enqueue(() => Typed += text);
        NextFrame();
    }

    internal bool IsDown(Key key) => isDown[(int)key];

    internal void Advance()
    {
        Moved = Vector2.Zero;
        Pointer = null;
        Typed = "";
        while (steps.TryDequeue(out var step) && step != null) step();
    }

    void NextFrame() => steps.Enqueue(null);

    void MoveTo(Vector2 point)
    {
        Moved += point - world.Input.Pointer;
        Pointer = point;
    }

    static Vector2 MiddleOf(SceneObject element)
    {
        if (element.Transform is RectTransform { Outermost.StandsInWorld: false } place) return new(place.Centre.X, place.Centre.Y);
        var middle = element.Transform is RectTransform far ? far.Centre : element.Transform.Position;
        var seen = Camera.Main?.ToScreen(middle) ?? Vector3.Zero;
        return new(seen.X, seen.Y);
    }
}
