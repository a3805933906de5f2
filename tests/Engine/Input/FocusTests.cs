using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

/// Leaving the window and coming back.
public sealed class FocusTests
{
    sealed class Desktop : IInputDevice
    {
        public readonly HashSet<Key> Keys = [];

        public bool HasFocus { get; set; } = true;
        public bool IsDown(Key key) => Keys.Contains(key);
        public Vector2 Pointer { get; set; }
        public Vector2 Moved => Vector2.Zero;
        public float Wheel => 0;
        public string Typed => "";
        public bool Captured { get; set; }
    }

    [Fact]
    public void Leaving_the_window_lets_go_and_the_click_that_comes_back_does_not_shoot()
    {
        using var desk = new Desk(cursorFree: false);
        var desktop = new Desktop();
        var input = desk.World.Input;
        input.Device = desktop;
        input.Bind("fireButton", Key.MouseLeft);
        var control = desk.Plate("fire", new(50, 50)).Object;
        control.Add<ControlKey>(key => key.Control = "fireButton");
        control.Add<ButtonControl>(button => button.Button = "Fire");

        desktop.Keys.Add(Key.MouseLeft);
        desk.Frames(1);
        Assert.Equal((true, true), (input.Held("Fire"), desktop.Captured));

        desktop.HasFocus = false;
        desk.Frames(1);
        Assert.Equal((false, false, true), (input.Held("Fire"), desktop.Captured, input.CursorFree));

        desktop.Keys.Clear();
        desktop.HasFocus = true;
        desk.Frames(1);
        desktop.Keys.Add(Key.MouseLeft); // some systems tell of the click a frame after the focus
        desk.Frames(5);
        Assert.Equal((false, true), (input.Held("Fire"), desktop.Captured));

        desktop.Keys.Clear();
        desk.Frames(1);
        desktop.Keys.Add(Key.MouseLeft);
        desk.Frames(1);
        Assert.True(input.Held("Fire"));
    }
}
