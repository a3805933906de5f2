using Ostrikan;
using Ostrikan.Common;

namespace Ferrowind.Tests;

public sealed class TweakTests : IDisposable
{
    enum Mood { Calm, Angry }

    sealed class Lamp : Component
    {
        int hidden = 7;

        public int Calls { get; private set; }
        public float Brightness { get; set; } = 4;
        public bool IsOn { get; set; }
        public string Label { get; set; } = "old";
        public Vector3 Colour = new(2, 4, 6);
        public Mood Mood { get; set; }
        public int Hidden => hidden;

        public void Blink() => Calls++;
        public void Blink(int times) => Calls += times;
    }

    readonly World world = World.Create(new() { Setup = _ => { }, FailOnError = false });
    readonly List<string> errors = [];
    readonly IDisposable inside;
    readonly Lamp lamp;

    public TweakTests()
    {
        inside = world.Enter();
        world.Log.Written += entry => { if (entry.Level == LogLevel.Error) errors.Add(entry.Text); };
        lamp = new SceneObject("Lamp").Add<Lamp>();
    }

    public void Dispose()
    {
        inside.Dispose();
        world.Dispose();
    }

    public static TheoryData<string, OperationType, object, object> Changes => new()
    {
        { "hidden", OperationType.Add, 3, 10 },
        { "hidden", OperationType.Div, 2, 3 },
        { "hidden", OperationType.Div, 0, 0 },
        { "hidden", OperationType.Mul, int.MaxValue, 2147483641 },
        { "Brightness", OperationType.Div, 8f, 0.5f },
        { "Brightness", OperationType.Equal, 9, 0f }, // of another kind
        { "Colour", OperationType.Mul, new Vector3(1, 2, 3), new Vector3(2, 8, 18) },
        { "IsOn", OperationType.Mul, false, true },
        { "IsOn", OperationType.Equal, false, false },
        { "Label", OperationType.Add, "new", "new" },
        { "Mood", OperationType.Equal, Mood.Angry, Mood.Angry },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_binding_changes_any_member_and_puts_it_back(string member, OperationType operation, object value, object expected)
    {
        var binding = Bind(member, operation, value);
        object? before = binding.GetValue();
        binding.UndoOverride(info: false);
        Assert.Equal(before, binding.GetValue()); // nothing to put back yet
        binding.Override(info: true);
        Assert.Equal(expected, binding.GetValue());
        binding.Override(info: false);
        binding.UndoOverride(info: false);
        Assert.Equal(before, binding.GetValue());
        Assert.Empty(errors);
    }

    [Fact]
    public void Methods_are_called_and_objects_have_members_too()
    {
        Bind("Blink").Override(info: false);
        Assert.Equal(1, lamp.Calls);
        var show = new ItemsToChange { go = lamp.Object, Component = typeof(SceneObject).FullName!, Variable = "Active",
            operation = OperationType.Add, Input = true };
        show.Override(info: false);
        Assert.False(lamp.Object.Active);
        Assert.Contains("Brightness", show.go.Get<Lamp>() == null ? [] : Bind("Blink").AllVariables);
    }

    [Theory]
    [InlineData("ab", "a b", 1)]
    [InlineData("ab", "a .... b", 0)] // too late
    [InlineData("ab", "a c b", 0)]
    [InlineData("ab", "a LeftShift b a b", 2)]
    [InlineData("<LeftShift>+a<Return>", "+LeftShift a -LeftShift Return", 1)]
    [InlineData("<LeftShift>+a", "+a LeftShift -a", 0)]
    public void Typed_keys_apply_a_binding(string sequence, string keys, int calls)
    {
        var binding = Bind("Blink");
        binding.Sequence = sequence;
        new SceneObject("Keys").Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate = [binding]);
        world.Run(0.1f);
        foreach (string key in keys.Split(' '))
        {
            if (key == "....") world.Run(4);
            else if (key[0] == '+') world.Input.Script.Down(KeyNames.Parse(key[1..]));
            else if (key[0] == '-') world.Input.Script.Up(KeyNames.Parse(key[1..]));
            else
            {
                world.Input.Script.Down(KeyNames.Parse(key));
                if (key.Length == 1) world.Input.Script.Type(key);
                world.Run(0.05f);
                world.Input.Script.Up(KeyNames.Parse(key));
            }
            world.Run(0.05f);
        }
        Assert.Equal(calls, lamp.Calls);
    }

    [Fact]
    public void What_waits_for_a_physics_step_is_applied_once()
    {
        var binding = Bind("Blink", keys: "a");
        new SceneObject("Keys").Add<RunOnKey>(driver => (driver.fixedUpdateExecute, driver.itemsToChangeOnUpdate) = (true, [binding]));
        world.Run(0.1f, 0.02f);
        world.Input.Script.Tap(Key.A);
        world.Run(0.2f, 0.02f);
        Assert.Equal(1, lamp.Calls);
    }

    [Theory]
    [InlineData("a+", "(ended with add sign) a+ at 2")]
    [InlineData("a++b", "(add started twice) a++b at 2 = +")]
    [InlineData("<Return", "(word never ended) <Return at 7")]
    [InlineData("a>", "(word stoped without starting) a> at 1 = >")]
    [InlineData("<<a>", "(word started twice) <<a> at 1 = <")]
    [InlineData("<Nothing>", "Input isn't KeyCode Nothing")]
    public void A_sequence_that_is_wrong_is_told_of_and_the_others_work(string sequence, string trouble)
    {
        var (wrong, right) = (Bind("Blink"), Bind("Blink"));
        (wrong.Sequence, right.Sequence) = (sequence, "a");
        new SceneObject("Keys").Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate = [wrong, right]);
        world.Run(0.2f);
        Assert.Contains(trouble, Assert.Single(errors));
        Press(Key.A);
        Assert.Equal(1, lamp.Calls);
        wrong.Sequence = "b";
        world.Run(0.1f);
        Press(Key.B);
        Assert.Equal(2, lamp.Calls);
        right.Sequence = sequence; // goes wrong later
        world.Run(0.2f);
        Press(Key.B);
        Assert.Equal((3, 2), (lamp.Calls, errors.Count));

        void Press(Key key)
        {
            world.Input.Script.Tap(key);
            world.Run(0.1f);
        }
    }

    [Fact]
    public void Overrides_last_as_long_as_their_object()
    {
        var place = new SceneObject("Overrides");
        place.Add<Override>(o => o.itemsToChange = [Bind("Brightness", OperationType.Mul, 2f), Bind("Label", OperationType.Equal, "x")]);
        new SceneObject("Elsewhere").Add<Override>(o => (o.runtimePlatforms, o.itemsToChange) = ([99], [Bind("hidden", OperationType.Equal, 0)]));
        Assert.Equal((8, "x", 7), (lamp.Brightness, lamp.Label, lamp.Hidden));
        lamp.Brightness = 50;
        place.DestroyNow();
        Assert.Equal((4, "old"), (lamp.Brightness, lamp.Label));
    }

    [Fact]
    public void A_panel_shows_and_sets_values_and_every_control_can_be_reached()
    {
        TweakColumn column = null!;
        SceneObject[] rows = [];
        SceneObject.Build(() =>
        {
            column = new("Panel", group: 2);
            rows = [column.Number("Light", 0.5f), column.Switch("On"), column.Choice<Mood>("Mood"), column.Line("Label"), column.Call("Blink")];
            UiButtonType[] kinds =
                [UiButtonType.NumberButtonFloat, UiButtonType.BoolButton, UiButtonType.EnumButton, UiButtonType.StringButton, UiButtonType.Button];
            string[] members = ["Brightness", "IsOn", "Mood", "Label", "Blink"];
            return new SceneObject("Driver")
                .Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate =
                    [.. members.Select((member, i) => Bind(member, keys: "z", control: new(rows[i], kinds[i])))]);
        });
        world.Run(0.1f);
        column.Pager.FlipShow();
        world.Run(0.1f);
        Assert.Equal([true, true, false, false, false], rows.Select(row => row.Active));
        var number = rows[0].Get<InputFieldWithButtons>()!;
        Assert.Equal("4", number.input.Value);
        number.IncreaseButton();
        Assert.Equal(4.5f, lamp.Brightness);
        rows[1].Get<BoolButton>()!.boolValueButton.Click();
        Assert.False(lamp.IsOn);
        rows[1].Get<BoolButton>()!.callBackButton.Click();
        Assert.True(lamp.IsOn);

        column.Pager.NextGroup();
        rows[2].Get<EnumButton>()!.UserClick();
        Assert.Equal(Mood.Angry, lamp.Mood);
        world.Run(0.1f);
        var line = rows[3].Get<InputString>()!;
        foreach (string typed in new[] { "n", "ne", "new" })
        {
            line.ChangeValue(typed);
            world.Run(0.4f);
            Assert.Equal("old", lamp.Label);
        }
        world.Run(0.8f);
        Assert.Equal("new", lamp.Label);

        column.Pager.NextGroup();
        column.Pager.NextGroup();
        Assert.Equal([false, false, false, false, true], rows.Select(row => row.Active));
        for (int i = 0; i < 4; i++) column.Pager.PrevGroup();
        Assert.True(rows[0].Active);
        column.Pager.FlipShow();
        Assert.DoesNotContain(rows, row => row.Active);
    }

    [Fact]
    public void Damaged_values_make_no_objects() => Assert.Throws<InvalidDataException>(() => Serialize.ByteArrayToObject([200, 1, 2]));

    ItemsToChange Bind(string member, OperationType operation = OperationType.Equal, object? value = null, string keys = "", UiButton? control = null) =>
        new() { go = lamp.Object, Component = typeof(Lamp).FullName!, Variable = member, operation = operation, Input = value,
            Sequence = keys, Button = control };
}
