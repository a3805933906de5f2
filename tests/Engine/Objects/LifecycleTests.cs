/*
 * Pins down when and in which order components get their callbacks. Each test makes objects with a
 * Diary, steps the world and compares the text that Diary.Read returns; reading also empties the
 * diary, so an expected text covers only what came since the last reading. Actions put into On run
 * inside a callback and change the world from there. The world is entered in the constructor and
 * left in Dispose, and two tests use a world of their own that goes on after errors.
 */
namespace Ferrowind.Tests;

public sealed class LifecycleTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test, so no test sees the objects of
    /// another.
    /// </summary>
    readonly World world = Play.World();
    readonly IDisposable stay;

    public LifecycleTests() => stay = world.Enter();

    public void Dispose()
    {
        stay.Dispose();
        world.Dispose();
    }

    /// <summary>
    /// The set action runs before the first callback, so it is the place for anything that create
    /// or enable must already find, such as Enabled = false.
    /// </summary>
    static Diary Make(string name, Transform? parent = null, Action<Diary>? set = null) => new SceneObject(name, parent).Add(set);

    /// <summary>
    /// With 0 seconds no physics step is due, so only frame and late are written; 0.02 seconds
    /// bring one physics step.
    /// </summary>
    string Frame(float seconds = 0)
    {
        world.Step(seconds);
        return Diary.Read();
    }

    [Fact]
    public void A_component_lives_through_its_callbacks_in_order()
    {
        var a = Make("a");
        Assert.Equal("a.create a.enable", Diary.Read());
        Assert.Equal("a.start a.physics a.frame a.late", Frame(0.02f));
        Assert.Equal("a.physics a.frame a.late", Frame(0.02f));
        // Destroy only marks the object: it still gets its frame and late, and goes at the end of
        // the next step.
        a.Object.Destroy();
        Assert.Equal("", Diary.Read());
        Assert.Equal("a.frame a.late a.disable a.destroy", Frame());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void A_whole_tree_exists_before_anything_in_it_runs_and_is_created_before_it_is_enabled()
    {
        Diary? child = null;
        var parent = SceneObject.Build(() =>
        {
            var parent = Make("parent");
            // Runs only after the builder has returned, when child has long been assigned, so the
            // parent can already find it.
            parent.On["create"] = p => Assert.Same(child, p.Object.GetBelow<Diary>());
            parent.Object.Add<Diary>(d => d.Title = "second");
            child = Make("child", parent.Transform);
            Assert.Equal("", Diary.Read());
            return parent;
        });
        // Every create comes before the first enable, across the whole tree.
        Assert.Equal("parent.create second.create child.create parent.enable second.enable child.enable", Diary.Read());
        parent.Object.Active = false;
        Assert.Equal("parent.disable second.disable child.disable", Diary.Read());
        Assert.Equal("", Frame());
        parent.Object.Active = true;
        Assert.Equal("parent.enable second.enable child.enable", Diary.Read());
    }

    [Fact]
    public void Who_is_hidden_while_others_are_created_is_created_all_the_same()
    {
        var selector = SceneObject.Build(() =>
        {
            var selector = Make("selector");
            var weapon = Make("weapon", selector.Transform);
            // Hides the weapon before its own turn. It is still created with the rest, but its
            // enable and start wait until it is shown.
            selector.On["create"] = _ => weapon.Object.Active = false;
            return selector;
        });
        Assert.Equal("selector.create weapon.create selector.enable", Diary.Read());
        Assert.Equal("selector.start selector.frame selector.late", Frame());
        selector.Transform[0].Object.Active = true;
        Assert.Equal("weapon.enable", Diary.Read());
        Assert.Equal("weapon.start selector.frame weapon.frame selector.late weapon.late", Frame());
    }

    [Fact]
    public void A_builder_that_fails_leaves_nothing()
    {
        // The type is given because a builder that only throws has no result to infer it from.
        Assert.Throws<FormatException>(() => SceneObject.Build<int>(() =>
        {
            Make("half");
            throw new FormatException();
        }));
        Assert.Null(world.Scenes.Find("half"));
        Assert.Equal("", Frame());
    }

    [Fact]
    public void A_component_on_a_hidden_object_can_be_used_and_is_created_when_first_shown()
    {
        var hidden = new SceneObject("hidden") { Active = false };
        var diary = hidden.Add<Diary>();
        diary.Title = "used";
        // No create yet, though the component exists and its fields can be set; the first showing
        // brings create, and later ones only enable.
        Assert.Equal("", Frame());
        hidden.Active = true;
        Assert.Equal("used.create used.enable", Diary.Read());
        hidden.Active = false;
        hidden.Active = true;
        Assert.Equal("used.disable used.enable", Diary.Read());
    }

    [Fact]
    public void A_component_starts_once_when_it_is_first_enabled()
    {
        var off = Make("off", set: d => d.Enabled = false);
        var gone = Make("gone");
        gone.Destroy();
        // Marked before its first frame, the second one goes without start or frame, yet disable
        // still matches its enable.
        Assert.Equal("off.create gone.create gone.enable gone.disable gone.destroy", Frame());
        off.Enabled = true;
        off.Enabled = false;
        off.Enabled = true;
        Assert.Equal("off.enable off.disable off.enable", Diary.Read());
        // Enabled twice since creation, but started only once.
        Assert.Equal("off.start off.frame off.late", Frame());
    }

    [Fact]
    public void A_component_that_is_switched_off_loses_only_its_steps()
    {
        var off = Make("off");
        Frame();
        off.Enabled = false;
        Diary.Read();
        // Seen still reaches a component that is switched off, but not one whose object is hidden,
        // as the second call shows.
        off.Object.Seen();
        Assert.Equal("off.seen", Diary.Read());
        Assert.Equal("", Frame(0.02f));
        off.Object.Active = false;
        off.Object.Seen();
        Assert.Equal("", Diary.Read());
    }

    [Fact]
    public void Steps_go_by_order_of_creation_and_who_comes_meanwhile_joins_in_the_next_frame()
    {
        var a = Make("a");
        var b = Make("b");
        new SceneObject("early").Add<EarlyDiary>();
        Frame();
        Assert.Equal("early.frame a.frame b.frame early.late a.late b.late", Frame());

        a.On["frame"] = _ =>
        {
            // Switching off and on again costs b its turn in this round of frames, but not the
            // late one that follows.
            b.Enabled = false;
            b.Enabled = true;
            Make("new");
            // Makes this happen in one frame only. The action was already looked up, so clearing
            // the dictionary while it runs does no harm.
            a.On.Clear();
        };
        Assert.Equal("early.frame a.frame b.disable b.enable new.create new.enable early.late a.late b.late", Frame());
        Assert.Equal("new.start early.frame a.frame b.frame new.frame early.late a.late b.late new.late", Frame());
    }

    [Fact]
    public void Who_is_marked_to_go_still_runs_but_begins_nothing()
    {
        var parent = Make("parent");
        Frame();
        parent.Object.Destroy();
        var late = Make("late", parent.Transform);
        // Created below a parent that is marked to go, it is never enabled, so it is later
        // destroyed without a disable.
        Assert.Equal("late.create", Diary.Read());
        Assert.False(parent.IsDestroyed || late.IsDestroyed);
        Assert.Equal("parent.frame parent.late parent.disable parent.destroy late.destroy", Frame());
        Assert.True(parent == null && late == null);

        var timed = Make("timed");
        timed.Object.Destroy(0.1f);
        // Two steps of 0.05 make up the delay of 0.1: still there after the first, gone after the
        // second.
        world.Step(0.05f);
        Assert.False(timed.IsDestroyed);
        world.Step(0.05f);
        Assert.True(timed.IsDestroyed);
    }

    [Fact]
    public void DestroyNow_is_done_when_it_returns()
    {
        var a = Make("a");
        a.DestroyNow();
        Assert.Equal("a.create a.enable a.disable a.destroy", Diary.Read());
        // A destroyed component equals null by the overloaded operator, while the reference itself
        // is still there, as the pattern shows. Live turns it into a real null.
        Assert.True(a == null && a is not null && a.Live() is null);
        // Only the component went; its object lives on without it.
        Assert.Null(a.Object.Get<Diary>());
        Assert.False(a.Object.IsDestroyed);
    }

    [Fact]
    public void A_destroyed_object_keeps_its_last_values_and_takes_no_new_ones()
    {
        var parent = new SceneObject("parent");
        var o = new SceneObject("o", parent.Transform) { Tag = "Tag" };
        o.Transform.LocalPosition = new(1, 0, 0);
        var list = new List<SceneObject> { o };
        o.DestroyNow();

        parent.Transform.Position = new(10, 0, 0);
        o.Transform.Position = new(5, 5, 5);
        o.Name = "new";
        o.Active = false;
        Assert.True(o.Add<Diary>() == null);
        // Moving the parent and writing to the object after its end changed nothing, and the
        // parent no longer counts it as a child.
        Assert.Equal(("o", "Tag", new Vector3(1, 0, 0), true, 0), (o.Name, o.Tag, o.Transform.Position, o.Active, parent.Transform.Count));
        // Equality with itself must outlast destruction, or lists could not be cleared of dead
        // objects.
        Assert.True(list.Remove(o));
        Assert.Equal("", Frame());
    }

    [Fact]
    public void Callbacks_may_take_the_world_apart()
    {
        var parent = Make("parent");
        var child = Make("child", parent.Transform);
        var saved = Make("saved", parent.Transform);
        var other = Make("other");
        Frame();

        parent.On["frame"] = p => p.Object.DestroyNow(); // itself, and children whose turn is still to come
        // Moves saved out of the tree while the tree is being taken down, so it escapes without a
        // disable and still gets its own frame.
        parent.On["disable"] = _ => saved.Transform.SetParent(null, keepWorld: true);
        // A second destroy from within the first must not write destroy again.
        child.On["destroy"] = c => c.Object.DestroyNow();
        other.On["frame"] = o => o.Object.Active = false;
        Assert.Equal("parent.frame parent.disable child.disable parent.destroy child.destroy saved.frame other.frame other.disable saved.late", Frame());
        Assert.True(parent == null && child == null && saved != null);
    }

    [Fact]
    public void An_exception_ends_only_the_callback_that_threw()
    {
        // Hides the world of the class, since here errors must be logged and not fail the test.
        using var world = Play.World(failOnError: false);
        using var _ = world.Enter();
        var errors = new List<string?>();
        world.Log.Written += entry => errors.Add(entry.About);
        string[] all = ["create", "enable", "start", "physics", "frame", "late", "seen", "disable", "destroy"];
        var bad = Make("bad", set: d =>
        {
            foreach (string callback in all) d.On[callback] = _ => throw new FormatException();
        });
        Make("good");
        world.Step(0.02f);
        bad.Object.Seen();
        bad.Object.DestroyNow();
        // The bad one appears throughout because Diary writes its line before it runs the action
        // that throws.
        Assert.Equal(
            "bad.create bad.enable good.create good.enable bad.start good.start bad.physics good.physics bad.frame good.frame bad.late good.late " +
            "bad.seen bad.disable bad.destroy", Diary.Read());
        // Nine callbacks threw once each, so there are nine entries, all about the same component.
        Assert.Equal(Enumerable.Repeat("bad / Diary", all.Length), errors);
    }

    [Fact]
    public void Callbacks_that_call_each_other_for_ever_end_as_an_error()
    {
        using var world = Play.World(failOnError: false);
        using var _ = world.Enter();
        var errors = new List<Exception?>();
        world.Log.Written += entry => errors.Add(entry.Exception);
        Make("restless", set: d =>
        {
            // Each of the two callbacks sets off the other, ever deeper. The runtime's stack check
            // throws in time, as a real stack overflow would end the whole process.
            d.On["enable"] = _ => d.Object.Active = false;
            d.On["disable"] = _ => d.Object.Active = true;
        });
        Assert.IsType<InsufficientExecutionStackException>(errors[0]);
        // The world must still be able to step afterwards.
        world.Step(0);
    }
}
