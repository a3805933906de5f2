/*
 * Tests the general helpers: angles, text and number conversion, the storable map, delayed calls,
 * singletons, blinking and fading. Whatever needs objects or time runs in a bare world without a
 * scene of its own, entered through Enter or Ask and moved on by Step or Run.
 */
namespace Ferrowind.Tests;

public sealed class UtilityTests
{
    interface IHelper;
    sealed class Helper : Component, IHelper;

    [Fact]
    public void Directions_tell_right_from_left()
    {
        // Seen along +Z, +X lies to the right and counts as positive.
        Assert.Equal(45, Utility.LookAtAngle(default, Vector3.UnitZ, new(1, 0, 1)), 0.01);
        Assert.Equal(-45, Utility.LookAtAngle(default, Vector3.UnitZ, new(-1, 0, 1)), 0.01);
        Assert.Equal(90, Utility.AngleAroundAxis(Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), 0.01);
    }

    /// <summary>
    /// Fractions are cut off, so 59.9 shows 59. Minutes run on past 99 and never turn into hours.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(59.9f, "00:59")]
    [InlineData(599, "09:59")]
    [InlineData(6000, "100:00")]
    public void Countdowns_show_minutes_and_seconds(float seconds, string expected)
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        using var inside = world.Enter();
        var text = SceneObject.Element("Time", null).Add<Text>();
        Utility.SetTimeInText(seconds, text);
        Assert.Equal(expected, text.Value);
    }

    [Fact]
    public void Lists_and_numbers_become_text_and_back()
    {
        Assert.Equal("1,22,4", Utility.ToCommaSeparateList([1, 22, 4]));
        Assert.Equal("", Utility.ToCommaSeparateList<int>(null));
        Assert.Equal(Ease.BackOut, Utility.ToEnum<Ease>("backout"));
        Assert.Throws<ArgumentException>(() => Utility.ToEnum<Ease>("sideways"));
        // Halves go away from zero, in both directions.
        Assert.Equal([3, -3, 2], new[] { 2.5f, -2.5f, 2.49f }.Select(Utility.RoundToNearestInt));
        // 16777217 is the first whole number a float cannot hold. Compared as float it would round
        // to the upper bound and wrongly count as inside.
        Assert.Equal((true, false, false),
            (Utility.IsInBetween(5, 5, 10, true), Utility.IsInBetween(5, 5, 10, false), Utility.IsInBetween(16777217, 0, 16777216, true)));
    }

    [Fact]
    public void A_map_is_stored_as_two_lists()
    {
        var map = new SerializableDictionary<string, int> { ["a"] = 1, ["b"] = 2 };
        map.BeforeStoring();
        Assert.Equal(["a", "b"], map._keys);
        Assert.Equal([1, 2], map._values);
        // Three keys meet two values: pairs are made as far as both lists reach, so e is dropped.
        // The old a and b are gone as well.
        map._keys = ["c", "d", "e"];
        map.AfterLoading();
        Assert.Equal([new("c", 1), new("d", 2)], map);
        map._keys = ["c", "c"];
        // A key stored twice is an error and is not merged silently.
        Assert.Throws<ArgumentException>(map.AfterLoading);
    }

    [Fact]
    public void Delayed_calls_keep_their_tie_to_the_object()
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        var done = new List<string>();
        var helper = world.Ask(() => new SceneObject("Helper").Add<Helper>());
        world.Ask(() => helper.InvokeAction(() => done.Add("at once"), 0));
        // A delay of 0 runs within the call itself, before any step of the world.
        Assert.Equal(["at once"], done);

        world.Ask(() => helper.InvokeActionCancelOnDisable(() => done.Add("while shown"), 0.2f));
        world.Ask(() => helper.InvokeActionCancelOnDestroy(() => done.Add("while there"), 0.2f));
        world.Ask(() => helper.InvokeAction(() => done.Add("always"), 0.5f));
        // Disabling cancels only the first call. The second is due at 0.2, while the object is
        // hidden but still there; the third is due at 0.5, after the object was destroyed at 0.3,
        // and runs all the same.
        world.Ask(() => helper.Object.Active = false);
        world.Run(0.3f);
        world.Ask(() => { helper.Object.Destroy(); return true; });
        world.Run(0.3f);
        Assert.Equal(["at once", "while there", "always"], done);
    }

    [Fact]
    public void A_second_manager_gives_way_to_the_first()
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        var instance = new WorldValue<Helper?>();
        var first = world.Ask(() => new SceneObject("First").Add<Helper>());
        var second = world.Ask(() => new SceneObject("Second").Add<Helper>());
        world.Ask(() => { Utility.InitializeSingleton(instance, first, true); Utility.InitializeSingleton(instance, second, true); return true; });
        // The step lets the destruction of the second object take effect.
        world.Step(0.02f);
        Assert.Equal((false, true, first), (first.IsDestroyed, second.IsDestroyed, world.Ask(() => instance.Value)));
    }

    [Fact]
    public void Interfaces_for_trials_are_not_found()
    {
        // FailOnError is off so that an error reported during the search does not end the test.
        // The result is null even though the object does carry an IHelper.
        using var world = Engine.World.Create(new() { Setup = _ => { }, FailOnError = false });
        Assert.Null(world.Ask(() => InterfaceHelper.GetInterfaceComponents<IHelper>(new SceneObject("Helper").Add<Helper>())));
    }

    [Theory, InlineData(15), InlineData(240)]
    public void Text_blinks_as_long_in_frames_of_any_length(int framesPerSecond)
    {
        using var world = Engine.World.Create(new() { Setup = static _ => { } });
        var text = world.Ask(() => SceneObject.Element("Notice", null).Add<Text>());
        world.Ask(() => world.Routines.Run(Utility.BlinkText(text, 1, 3)));
        float seconds = 0;
        do
        {
            world.Step(1f / framesPerSecond);
            seconds += 1f / framesPerSecond;
        }
        while (text.Object.Active && seconds < 10);
        // The tolerance has to exceed one frame, which at 15 per second lasts about 0.067. The
        // limit of 10 seconds above ends the loop if the text never goes away.
        Assert.Equal(3, seconds, 0.1f);
    }

    [Fact]
    public void A_faded_panel_is_hidden_at_the_end()
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        var group = world.Ask(() => SceneObject.Element("Panel", null).Add<CanvasGroup>());
        world.Ask(() => { Utility.FadeOutUiGroup(group, 0.5f); return true; });
        // Half of the fade has passed, so alpha should be near 0.5.
        world.Run(0.25f, 0.02f);
        Assert.InRange(group.Alpha, 0.4f, 0.6f);
        world.Run(0.3f, 0.02f);
        Assert.False(group.Object.Active);
        // The panel is hidden by switching its object off; alpha keeps its last small value above
        // 0.
        Assert.InRange(group.Alpha, 0.0001f, 0.1f);
    }
}
