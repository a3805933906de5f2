using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

/// Keys press controls on the screen, and nothing else.
public sealed class ControlTests
{
    /// Counts in which frames and physics steps it sees a press.
    sealed class Trigger : Component
    {
        public int Frames, Steps, Held;

        protected override void OnFrame()
        {
            if (Input.Pressed("Fire")) Frames++;
            if (Input.Held("Fire")) Held++;
        }

        protected override void OnPhysicsStep()
        {
            if (Input.Pressed("Fire")) Steps++;
        }
    }

    static ButtonControl FireControl(Desk desk, string name = "fire")
    {
        desk.World.Input.Bind("fireButton", Key.F, Key.MouseLeft);
        var element = desk.Plate(name, new(80, 80));
        element.Object.Add<ControlKey>(key => key.Control = "fireButton");
        return element.Object.Add<ButtonControl>(control => control.Button = "Fire");
    }

    [Fact]
    public void A_key_is_a_press_for_one_frame_and_for_one_physics_step_at_any_frame_rate()
    {
        foreach (float frame in new[] { 1 / 144f, 1 / 60f, 1 / 20f })
        {
            using var desk = new Desk(cursorFree: false);
            FireControl(desk);
            var trigger = new SceneObject("trigger").Add<Trigger>();
            const int presses = 9;
            for (int i = 0; i < presses; i++)
            {
                desk.Script.Down(Key.F);
                desk.World.Run(0.11f, frame);
                desk.Script.Up(Key.F);
                desk.World.Run(0.11f, frame);
            }
            Assert.Equal((presses, presses), (trigger.Frames, trigger.Steps));
            Assert.True(trigger.Held >= presses);
        }
    }

    public static readonly TheoryData<string, Action<SceneObject>, Action<SceneObject>> Deaths = new()
    {
        { "hidden", o => o.Active = false, o => o.Active = true },
        { "parent hidden", o => o.Transform.Parent!.Object.Active = false, o => o.Transform.Parent!.Object.Active = true },
        { "canvas off", o => o.GetAbove<Canvas>()!.Enabled = false, o => o.GetAbove<Canvas>()!.Enabled = true },
        { "button off", o => o.Get<Button>()!.Interactable = false, o => o.Get<Button>()!.Interactable = true },
        { "group off", o => o.GetAbove<CanvasGroup>()!.Interactable = false, o => o.GetAbove<CanvasGroup>()!.Interactable = true },
        { "covered by a popup", o => Popup(o).Active = true, o => Popup(o).Active = false },
    };

    static SceneObject Popup(SceneObject near) => near.Root.GetAllBelow<Blocks>(hidden: true)[0].Object;

    [Theory]
    [MemberData(nameof(Deaths))]
    public void A_dead_control_lets_go_at_once_and_stays_up_until_the_key_is_pressed_anew(string how, Action<SceneObject> kill, Action<SceneObject> revive)
    {
        using var desk = new Desk(cursorFree: false);
        var panel = Elements.Cover(desk.Top, "panel");
        panel.Object.Add<CanvasGroup>();
        var control = FireControl(desk);
        control.Transform.SetParent(panel, keepWorld: false);
        control.Object.Add<Button>();
        var popup = Elements.Cover(desk.Top, "popup");
        popup.Object.Add<Blocks>();
        popup.Object.Active = false;
        var input = desk.World.Input;

        desk.Script.Down(Key.F);
        desk.Frames(2);
        Assert.True(input.Held("Fire"), how);
        kill(control.Object);
        Assert.False(input.Held("Fire"), how);
        desk.Frames(2);
        revive(control.Object);
        desk.Frames(2);
        Assert.False(input.Held("Fire"), how);

        desk.Script.Up(Key.F);
        desk.Frames(1);
        desk.Script.Down(Key.F);
        desk.Frames(1);
        Assert.True(input.Held("Fire"), how);
    }

    [Fact]
    public void What_stands_on_the_popup_itself_works_and_fading_alone_kills_nothing()
    {
        using var desk = new Desk(cursorFree: false);
        var popup = Elements.Cover(desk.Top, "popup");
        popup.Object.Add<Blocks>();
        popup.Object.Add<CanvasGroup>().Alpha = 0;
        FireControl(desk).Transform.SetParent(popup, keepWorld: false);
        desk.Script.Down(Key.F);
        desk.Frames(1);
        Assert.True(desk.World.Input.Held("Fire"));
    }

    [Fact]
    public void A_press_that_shows_another_control_does_not_press_that_too()
    {
        using var desk = new Desk(cursorFree: false);
        var crouch = FireControl(desk, "crouch");
        var stand = FireControl(desk, "stand");
        stand.Object.Active = false;
        int crouched = 0, stood = 0;
        crouch.Object.Add<Button>().Clicked += () =>
        {
            crouched++;
            crouch.Object.Active = false;
            stand.Object.Active = true;
        };
        stand.Object.Add<Button>().Clicked += () => stood++;
        desk.Script.Tap(Key.F);
        desk.Frames(3);
        Assert.Equal((1, 0), (crouched, stood));
        desk.Script.Tap(Key.F);
        desk.Frames(3);
        Assert.Equal((1, 1), (crouched, stood));
    }

    [Fact]
    public void The_mouse_is_either_a_pointer_or_fires_and_looks()
    {
        using var desk = new Desk(cursorFree: false);
        FireControl(desk);
        var area = Elements.Cover(desk.Top, "look").Object.Add<LookArea>(look => (look.XAxis, look.YAxis) = ("TurnX", "TurnY"));
        var panel = Elements.Cover(desk.Top, "panel");
        panel.Object.Add<FreesCursor>();
        panel.Object.Active = false;
        var input = desk.World.Input;

        desk.Script.Down(Key.MouseLeft);
        desk.Script.Look(8, -4);
        desk.World.Step(1 / 50f);
        Assert.True(input.Held("Fire"));
        Assert.Equal((10, -5), (input.Axis("TurnX"), input.Axis("TurnY")), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.001f);
        area.Accepts = false;
        Assert.Equal(0, input.Axis("TurnX"));
        area.Accepts = true;

        panel.Object.Active = true;
        desk.Script.Look(8, -4);
        desk.Frames(1);
        Assert.True(input.CursorFree);
        Assert.False(input.Held("Fire"));
        Assert.Equal(0, input.Axis("TurnX"));

        panel.Object.Active = false; // closed with the button still down
        desk.Frames(2);
        Assert.False(input.Held("Fire"));
    }

    [Fact]
    public void The_same_sweep_turns_the_same_angle_at_any_frame_rate()
    {
        foreach (float frame in new[] { 1 / 30f, 1 / 60f, 1 / 144f })
        {
            using var desk = new Desk(cursorFree: false);
            Elements.Cover(desk.Top, "look").Object.Add<LookArea>(look => look.XAxis = "TurnX");
            desk.Script.Look(300, 0);
            desk.World.Step(frame);
            const float sensitivity = 4;
            Assert.Equal(30, desk.World.Input.Axis("TurnX") * desk.World.Time.Delta * sensitivity, 0.01f);
        }
    }

    [Fact]
    public void A_stick_follows_its_keys_and_works_again_as_soon_as_it_shows()
    {
        using var desk = new Desk(cursorFree: false);
        var input = desk.World.Input;
        input.Bind("WalkX", Key.A, Key.D);
        input.Bind("WalkY", Key.S, Key.W);
        var stick = Elements.Box(desk.Top, "stick", new(200, 200)).Object.Add<Stick>(s => (s.XAxis, s.YAxis) = ("WalkX", "WalkY"));
        string heard = "";
        stick.Pushed += () => heard += "pushed ";
        stick.Released += () => heard += "released ";

        desk.Script.Down(Key.W);
        desk.Frames(1);
        Assert.Equal((0, 1), (input.Axis("WalkX"), input.Axis("WalkY")));
        desk.Script.Down(Key.D);
        desk.Frames(1);
        Assert.Equal(0.707f, input.Axis("WalkX"), 0.001f);
        desk.Script.Up(Key.W);
        desk.Frames(1);
        Assert.Equal("pushed ", heard);

        stick.Object.Active = false;
        Assert.Equal(0, input.Axis("WalkX"));
        desk.Frames(1);
        stick.Object.Active = true;
        desk.Frames(1);
        Assert.Equal(1, input.Axis("WalkX"));
        desk.Script.Up(Key.D);
        desk.Frames(1);
        Assert.Equal("pushed released pushed released ", heard);
    }

    [Fact]
    public void Reset_lets_go_of_everything_until_it_is_pressed_anew()
    {
        using var desk = new Desk(cursorFree: false);
        var input = desk.World.Input;
        FireControl(desk);
        input.Bind("WalkY", Key.S, Key.W);
        Elements.Box(desk.Top, "stick", new(200, 200)).Object.Add<Stick>(s => s.YAxis = "WalkY");
        desk.Script.Down(Key.W);
        desk.Script.Down(Key.F);
        desk.Frames(1);
        input.Reset();
        Assert.Equal((false, 0), (input.Held("Fire"), input.Axis("WalkY")));
        desk.Frames(1);
        Assert.Equal((false, 1), (input.Held("Fire"), input.Axis("WalkY")));
    }

    [Fact]
    public void Every_notch_of_the_wheel_is_a_press()
    {
        using var desk = new Desk(cursorFree: false);
        desk.World.Input.Bind("next", Key.WheelUp);
        int clicks = 0;
        var button = desk.Button();
        button.Object.Add<ControlKey>(key => key.Control = "next");
        button.Clicked += () => clicks++;
        desk.Script.Down(Key.WheelUp);
        desk.Frames(3);
        desk.Script.Up(Key.WheelUp);
        desk.Frames(2);
        Assert.Equal(3, clicks);
    }
}
