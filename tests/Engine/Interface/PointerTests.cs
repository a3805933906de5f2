using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class PointerTests
{
    /// Writes down the pointer's events.
    sealed class Listener : Component, IPointerEvents
    {
        public string Heard = "";

        void IPointerEvents.OnPointerDown(Pointer p) => Heard += "down ";
        void IPointerEvents.OnPointerDrag(Pointer p) => Heard += "drag ";
        void IPointerEvents.OnPointerUp(Pointer p) => Heard += "up ";
        void IPointerEvents.OnPointerClick(Pointer p) => Heard += "click ";
        void IPointerEvents.OnPointerEnter(Pointer p) => Heard += "enter ";
        void IPointerEvents.OnPointerExit(Pointer p) => Heard += "exit ";
        void IPointerEvents.OnPointerOutside(Pointer p) => Heard += "outside ";
    }

    [Fact]
    public void A_click_goes_down_up_and_clicks_and_a_press_beside_it_is_outside()
    {
        using var desk = new Desk();
        var element = desk.Plate("element", new(100, 100)).Object.Add<Listener>();
        desk.Click(element);
        Assert.Equal("enter down up click ", element.Heard);

        element.Heard = "";
        desk.Script.Point(100, 100);
        desk.Script.Tap(Key.MouseLeft);
        desk.Frames(4);
        Assert.Equal("exit outside ", element.Heard);
    }

    [Fact]
    public void A_release_elsewhere_still_reaches_the_pressed_element_but_is_no_click()
    {
        using var desk = new Desk();
        var element = desk.Plate("element", new(100, 100)).Object.Add<Listener>();
        var other = desk.Plate("other", new(100, 100), new(300, 0)).Object.Add<Listener>();
        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        desk.Script.Point(940, 360);
        desk.Frames(1);
        desk.Script.Up(Key.MouseLeft);
        desk.Frames(1);
        Assert.Equal("enter down exit drag up ", element.Heard);
        Assert.Equal("outside enter ", other.Heard);
    }

    /// In a slow frame the button goes up, and the pointer leaves.
    [Fact]
    public void A_click_counts_though_the_hand_is_on_its_way_again()
    {
        using var desk = new Desk();
        int clicks = 0;
        desk.Button().Clicked += () => clicks++;
        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        desk.Script.Up(Key.MouseLeft);
        desk.Script.Point(740, 360);
        desk.Frames(1);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_front_most_element_hides_what_is_behind_it()
    {
        using var desk = new Desk();
        var behind = desk.Button("behind");
        var label = Elements.Cover(behind.Transform, "label");
        label.Words("Press", 20);
        var high = Elements.FullScreen("High", order: 5);
        var cover = desk.Plate("cover", new(300, 300), parent: high);
        Assert.Equal([cover.Object, behind.Object], desk.World.Screen.HitsAt(new(640, 360)));

        int clicks = 0;
        behind.Clicked += () => clicks++;
        desk.Click(behind);
        Assert.Equal(0, clicks);

        high.Object.Get<Canvas>()!.Enabled = false;
        desk.Click(behind);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Later_siblings_lie_on_top_and_a_canvas_order_of_its_own_counts_most()
    {
        using var desk = new Desk();
        var low = Elements.Cover(desk.Top, "low");
        low.Object.Add<Canvas>(canvas => canvas.Order = -10);
        var lowest = desk.Plate("lowest", new(50, 50), parent: low);
        var first = desk.Plate("first", new(50, 50));
        var second = desk.Plate("second", new(50, 50));
        low.Index = 9;
        Assert.Equal([second.Object, first.Object, lowest.Object], desk.World.Screen.HitsAt(new(640, 360)));
        second.Index = 0;
        Assert.Equal([first.Object, second.Object, lowest.Object], desk.World.Screen.HitsAt(new(640, 360)));
    }

    [Fact]
    public void A_mask_cuts_its_children_off_for_the_pointer_too()
    {
        using var desk = new Desk();
        var window = Elements.Box(desk.Top, "window", new(100, 100));
        window.Picture(null).Masks = true;
        var wide = desk.Plate("wide", new(500, 50), parent: window);
        Assert.Equal([wide.Object], desk.World.Screen.HitsAt(new(640, 360)));
        Assert.Empty(desk.World.Screen.HitsAt(new(640 + 100, 360)));
    }

    [Fact]
    public void An_object_in_the_world_can_be_dragged_where_no_element_lies_over_it()
    {
        using var desk = new Desk();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var soldier = new SceneObject("soldier");
        soldier.Add<BoxCollider>(box => box.Size = new(2));
        var listener = soldier.Add<Listener>();
        desk.Frames(1);
        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        desk.Script.Point(660, 360);
        desk.Frames(1);
        Assert.Equal("enter down drag ", listener.Heard);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    [InlineData(false, 2)]
    public void A_window_that_opens_by_itself_takes_no_click_until_the_hand_has_rested(bool wasFree, float step)
    {
        using var desk = new Desk(cursorFree: wasFree);
        var mouse = new Mouse();
        desk.World.Input.Device = mouse;
        var window = Elements.Cover(desk.Top, "window");
        window.Object.Add<FreesCursor>();
        int clicks = 0;
        desk.Button(parent: window).Clicked += () => clicks++;
        window.Object.Active = false;
        for (int press = 0; press < 15; press++) Press(opensWindow: press == 5);
        Assert.Equal(0, clicks);

        desk.Frames(25);
        for (int press = 0; press < 3; press++) Press();
        Assert.Equal(3, clicks);

        void Press(bool opensWindow = false)
        {
            mouse.IsPressed = true;
            desk.Frames(1);
            if (opensWindow) window.Object.Active = true; // in the very frame of a press
            desk.Frames(3);
            mouse.Pointer += new Vector2(step, 0);
            mouse.IsPressed = false;
            desk.Frames(8);
        }
    }

    [Fact]
    public void A_press_from_before_a_button_was_there_is_no_click_on_it()
    {
        using var desk = new Desk();
        int clicks = 0;
        var button = desk.Button();
        button.Clicked += () => clicks++;
        button.Object.Active = false;
        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(2);
        button.Object.Active = true;
        desk.Frames(2);
        desk.Script.Up(Key.MouseLeft);
        desk.Frames(2);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void What_appears_under_a_resting_pointer_is_touched_when_it_moves()
    {
        using var desk = new Desk();
        var mouse = new Mouse();
        desk.World.Input.Device = mouse;
        desk.Frames(3);
        var card = desk.Plate("card", new(200, 200)).Object.Add<Listener>();
        desk.Frames(3);
        mouse.Pointer += new Vector2(3, 0);
        desk.Frames(3);
        Assert.Equal("", card.Heard);
        mouse.Pointer += new Vector2(20, 0);
        desk.Frames(1);
        Assert.Equal("enter ", card.Heard);
    }
}
