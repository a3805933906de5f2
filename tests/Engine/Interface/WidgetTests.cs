using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class WidgetTests
{
    [Fact]
    public void A_button_that_is_off_ignores_the_player_but_not_the_code()
    {
        using var desk = new Desk();
        var button = desk.Button();
        string heard = "";
        button.Clicked += () => heard += "a";
        button.Clicked += () => heard += "b";
        desk.Click(button);
        button.Interactable = false;
        desk.Click(button);
        Assert.Equal("ab", heard);
        button.Object.Active = false;
        button.Click();
        Assert.Equal("abab", heard);
    }

    [Fact]
    public void A_slider_stays_between_its_ends_and_tells_only_of_real_changes()
    {
        using var desk = new Desk();
        var slider = desk.Plate("slider", new(200, 20)).Object.Add<Slider>();
        var heard = new List<float>();
        slider.Changed += heard.Add;
        slider.Max = 10;
        slider.Value = 7;
        slider.Value = 7;
        slider.Value = 99;
        slider.Max = 4;
        slider.Min = 2;
        slider.Value = -3;
        Assert.Equal([7, 10, 4, 2], heard);

        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        Assert.Equal(3, slider.Value);
        desk.Script.Point(5000, 0);
        desk.Frames(1);
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void A_toggle_shows_its_mark_while_it_is_on()
    {
        using var desk = new Desk();
        var toggle = desk.Plate("toggle", new(40, 40)).Object.Add<Toggle>();
        toggle.Mark = Elements.Cover(toggle.Transform, "mark").Object;
        int changes = 0;
        toggle.Changed += _ => changes++;
        Assert.False(toggle.Mark.Active);
        desk.Click(toggle);
        Assert.True(toggle.Value && toggle.Mark.Active);
        toggle.Value = true;
        Assert.Equal(1, changes);
    }

    [Fact]
    public void Typing_goes_into_the_focused_field_and_presses_nothing_but_escape()
    {
        using var desk = new Desk();
        var field = desk.Plate("field", new(200, 30)).Object.Add<InputField>();
        field.Text = Elements.Cover(field.Transform, "text").Words("", 18);
        field.Limit = 8;
        int jumps = 0, backs = 0;
        Bound(desk, "jump", Key.E).Clicked += () => jumps++;
        Bound(desk, "back", Key.Escape).Clicked += () => backs++;
        string ended = "";
        field.Ended += value => ended += value;

        desk.Click(field);
        desk.Script.Down(Key.E);
        desk.Script.Type("Fernando");
        desk.Frames(2);
        desk.Script.Up(Key.E);
        desk.Script.Tap(Key.Home);
        desk.Script.Tap(Key.Delete);
        desk.Script.Type("<b>\n");
        desk.Frames(8);
        Assert.Equal("<ernando", field.Value);
        Assert.Equal(0, jumps);

        desk.Script.Tap(Key.Escape);
        desk.Frames(3);
        Assert.Equal(("<ernando", 1), (ended, backs));
        desk.Script.Tap(Key.E);
        desk.Frames(3);
        Assert.Equal(1, jumps);
    }

    [Theory, InlineData(15), InlineData(60), InlineData(240)]
    public void A_held_key_erases_as_fast_in_frames_of_any_length(int frames)
    {
        using var desk = new Desk();
        var field = desk.Plate("field", new(200, 30)).Object.Add<InputField>();
        field.Value = new('a', 50);
        desk.Click(field);
        desk.Script.Down(Key.Backspace);
        desk.World.Run(1, 1f / frames);
        Assert.InRange(field.Value.Length, 33, 35);
    }

    [Fact]
    public void The_caret_follows_a_window_that_grows_while_one_may_type()
    {
        using var desk = new Desk();
        var field = desk.Plate("field", new(200, 30)).Object.Add<InputField>();
        field.Text = Elements.Cover(field.Transform, "text").Words("Ida", 18);
        field.Caret = Elements.Box(field.Transform, "caret", new(2, 18));
        field.Value = "Ida";
        field.Transform.LocalScale = Vector3.Zero;
        field.Focus();
        field.Transform.LocalScale = Vector3.One;
        desk.Frames(2);
        Assert.InRange(field.Caret.LocalPosition.X, -90, -50); // behind the letters, not in the middle
    }

    [Fact]
    public void Wide_letters_fill_a_field_sooner()
    {
        using var desk = new Desk();
        var field = desk.Plate("field", new(200, 30)).Object.Add<InputField>();
        (field.Limit, field.Counts) = (7, letter => letter == '漢' ? 2 : 1);
        field.Value = "a漢漢漢a";
        Assert.Equal("a漢漢漢", field.Value);
        field.Value = "漢漢漢漢a";
        Assert.Equal("漢漢漢", field.Value);
        desk.Click(field);
        desk.Script.Type("漢b");
        desk.Frames(3);
        Assert.Equal("漢漢漢", field.Value);
    }

    [Fact]
    public void A_marked_line_makes_room_for_the_next_one_and_enter_confirms_it()
    {
        using var desk = new Desk();
        var field = desk.Plate("field", new(200, 30)).Object.Add<InputField>();
        field.Text = Elements.Cover(field.Transform, "text").Words("", 18);
        field.Limit = 8;
        field.Value = "Fernando";
        string confirmed = "";
        field.Confirmed += value => confirmed += value;

        desk.Click(field);
        MarkAll();
        desk.Script.Type("Ida");
        desk.Frames(3);
        Assert.Equal("Ida", field.Value);
        MarkAll();
        desk.Script.Tap(Key.Right);
        desk.Script.Type("!");
        desk.Frames(4);
        Assert.Equal("Ida!", field.Value);
        desk.Script.Tap(Key.Enter);
        desk.Frames(3);
        Assert.Equal(("Ida!", false), (confirmed, field.IsFocused));

        desk.Click(field);
        MarkAll();
        desk.Script.Tap(Key.Backspace);
        desk.Frames(3);
        Assert.Equal("", field.Value);

        void MarkAll()
        {
            desk.Script.Down(Key.LeftCtrl);
            desk.Script.Tap(Key.A);
            desk.Frames(3);
            desk.Script.Up(Key.LeftCtrl);
            desk.Frames(2);
        }
    }

    static Button Bound(Desk desk, string control, Key key)
    {
        desk.World.Input.Bind(control, key);
        var button = desk.Button(control, new(0, -200));
        button.Object.Add<ControlKey>(c => c.Control = control);
        return button;
    }

    [Fact]
    public void A_dropdown_opens_chooses_and_closes()
    {
        using var desk = new Desk();
        var dropdown = desk.Plate("dropdown", new(200, 30)).Object.Add<Dropdown>();
        dropdown.Caption = Elements.Cover(dropdown.Transform, "caption").Words("", 18);
        dropdown.List = Elements.Box(dropdown.Transform, "list", new(200, 0), new(0, -100)).Column().Object;
        var sample = desk.Plate("row", new(200, 30), parent: dropdown.List.Transform);
        sample.Object.Add<Button>();
        Elements.Cover(sample, "text").Words("", 18);
        dropdown.List.Active = sample.Object.Active = false;
        dropdown.Options = ["low", "middle", "high"];
        int heard = -1;
        dropdown.Changed += value => heard = value;

        desk.Click(dropdown);
        Assert.True(dropdown.IsOpen);
        desk.Click(dropdown.List.GetAllBelow<Button>()[2]);
        Assert.Equal((2, 2, "high", false), (heard, dropdown.Value, dropdown.Caption.Value, dropdown.IsOpen));
        dropdown.Options = ["low"];
        Assert.Equal((0, "low"), (dropdown.Value, dropdown.Caption.Value));
    }

    [Fact]
    public void A_list_scrolls_when_its_rows_are_dragged_and_then_clicks_none()
    {
        using var desk = new Desk();
        var content = Elements.Box(desk.Top, "list", new(200, 100)).Scrolls(out var view).Column();
        int clicks = 0;
        for (int i = 0; i < 10; i++)
        {
            var row = desk.Plate("row", new(0, 40), parent: content);
            row.Object.Add<Button>().Clicked += () => clicks++;
        }
        desk.Frames(2);
        Assert.Equal(desk.Top.Centre.Y + 50, content[0].Position.Y + 20, 0.01f);

        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        desk.Script.Point(640, 435);
        desk.Frames(1);
        Assert.Equal(1 - 75 / 300f, view.Position.Y, 0.001f);
        desk.Script.Up(Key.MouseLeft);
        desk.Frames(1);
        Assert.Equal(0, clicks);

        desk.Script.Point(640, 360);
        view.Position = new(0, -1);
        Assert.Equal(desk.Top.Centre.Y - 50, content[9].Position.Y - 20, 0.01f);
        desk.Script.Tap(Key.WheelUp);
        desk.Frames(2);
        Assert.True(view.Position.Y > 0);
    }

    /// The mouse reports 125 times a second, however often somebody looks.
    [Theory]
    [InlineData(15, 0, 360)]
    [InlineData(60, 0, 360)]
    [InlineData(240, 0, 360)]
    [InlineData(15, 0.2f, 180)]
    [InlineData(60, 0.2f, 180)]
    [InlineData(240, 0.2f, 180)]
    public void A_list_flies_on_as_far_in_frames_of_any_length_unless_the_hand_has_rested(int frames, float rest, float way)
    {
        const int Rows = 60, Height = 40, Shown = 400, Speed = 900;
        using var desk = new Desk();
        var content = Elements.Box(desk.Top, "list", new(200, Shown)).Scrolls(out var view).Column();
        for (int i = 0; i < Rows; i++) desk.Plate("row", new(0, Height), parent: content);
        desk.Script.Point(640, 260);
        desk.Script.Down(Key.MouseLeft);
        Pass(0.1f);
        for (int frame = 1; frame <= frames / 5; frame++)
        {
            desk.Script.Point(640, 260 + Speed * (frame * 125 / frames) / 125f);
            Pass(1f / frames);
        }
        Pass(rest);
        desk.Script.Up(Key.MouseLeft);
        Pass(3);
        Assert.Equal(way, (1 - view.Position.Y) * (Rows * Height - Shown), 25f);

        void Pass(float seconds) => desk.World.Run(seconds, 1f / frames);
    }

    [Fact]
    public void Pages_come_to_rest_in_the_middle_and_open_where_they_were_set()
    {
        using var desk = new Desk();
        var frame = Elements.Box(desk.Top, "pages", new(300, 100));
        var content = frame.Scrolls(out var view, sideways: true, pages: true).Row(gap: 20);
        for (int i = 0; i < 5; i++) desk.Plate("page", new(200, 100), parent: content);
        frame.Object.Active = false;
        view.Page = 3;
        frame.Object.Active = true;
        desk.Frames(1);
        Assert.Equal(640, ((RectTransform)content[3]).Centre.X, 0.1f);

        desk.Script.Point(640, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        for (int x = 650; x <= 720; x += 10)
        {
            desk.Script.Point(x, 360);
            desk.Frames(1);
        }
        desk.Script.Up(Key.MouseLeft);
        desk.Frames(90);
        Assert.Equal(2, view.Page);
        Assert.Equal(640, ((RectTransform)content[2]).Centre.X, 0.5f);
    }

    [Fact]
    public void Letting_go_of_everything_inside_an_event_ends_the_press_and_harms_nothing()
    {
        using var desk = new Desk();
        var slider = desk.Plate("slider", new(200, 20)).Object.Add<Slider>();
        slider.Changed += _ => desk.World.Input.Reset();
        desk.Script.Point(660, 360);
        desk.Script.Down(Key.MouseLeft);
        desk.Frames(1);
        float value = slider.Value;
        desk.Script.Point(700, 360);
        desk.Frames(2);
        Assert.Equal(value, slider.Value);
    }
}
