using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

/// A world with a full-screen canvas on which the mouse is a pointer. The test is inside that world.
sealed class Desk : IDisposable
{
    readonly IDisposable stay;

    public Desk(int width = 1280, int height = 720, bool cursorFree = true)
    {
        World = World.Create(new() { Setup = _ => { }, Window = new(width, height) });
        stay = World.Enter();
        Top = Elements.FullScreen("Desk");
        if (cursorFree) Elements.Box(Top, "Cursor", Vector2.Zero).Object.Add<FreesCursor>();
    }

    public World World { get; }
    public RectTransform Top { get; }
    public InputScript Script => World.Input.Script;

    public RectTransform Plate(string name, Vector2 size, Vector2 at = default, Transform? parent = null)
    {
        var element = Elements.Box(parent ?? Top, name, size, at);
        element.Surface();
        return element;
    }

    public Button Button(string name = "Button", Vector2 at = default, Transform? parent = null) =>
        Plate(name, new(100, 40), at, parent).Object.Add<Button>();

    /// Lets a number of frames pass; errors fail the test.
    public void Frames(int count = 3) => World.Run(count / 60f);

    public void Click(Component element)
    {
        Script.Click(element.Object);
        Frames(4);
    }

    public void Dispose()
    {
        stay.Dispose();
        World.Dispose();
    }
}
