namespace Ferrowind.Tests;

public sealed class SceneTests
{
    static World TwoScenes()
    {
        var world = Play.World(w =>
        {
            foreach (string name in new[] { "One", "Two" })
            {
                w.Scenes.Define(name, scene =>
                {
                    scene.AddOnce("hub", hub => hub.Add<Diary>(d => d.On["create"] = _ => hub.KeepAcrossScenes()));
                    scene.Add(name.ToLowerInvariant()).Add<Diary>();
                });
            }
            w.Scenes.Loaded += name => Diary.Lines.Add($"+{name}");
            w.Scenes.Unloaded += name => Diary.Lines.Add($"-{name}");
        });
        world.Scenes.Load("One");
        world.Step(0);
        world.Ask(Diary.Read);
        return world;
    }

    [Fact]
    public void A_scene_changes_at_the_start_of_the_next_frame_and_keeps_what_wants_to_stay()
    {
        using var world = TwoScenes();
        using var _ = world.Enter();
        world.Scenes.Load("One");
        world.Scenes.Load("Two");
        Assert.Equal("One", world.Scenes.ActiveName);
        world.Step(0);
        Assert.Equal("one.disable one.destroy -One two.create two.enable +Two two.start hub.frame two.frame hub.late two.late", Diary.Read());
        Assert.Equal("Two", world.Scenes.ActiveName);
        Assert.True(world.Scenes.Find("one") == null && world.Scenes.First<Diary>()!.Name == "hub");
    }

    [Fact]
    public void The_only_scene_may_go_and_a_load_with_it_says_so_once()
    {
        using var world = TwoScenes();
        using var _ = world.Enter();
        var unload = world.Scenes.Unload("One");
        Assert.False(unload.Done);
        world.Step(0);
        Assert.True(unload.Done);
        Assert.Equal(("one.disable one.destroy -One hub.frame hub.late", ""), (Diary.Read(), world.Scenes.ActiveName));

        world.Scenes.Load("Two");
        world.Step(0);
        Diary.Read();
        world.Scenes.Unload("Two");
        world.Scenes.Load("One");
        world.Step(0);
        Assert.StartsWith("two.disable two.destroy -Two one.create one.enable +One ", Diary.Read());
    }

    [Fact]
    public void An_unknown_scene_warns_once_and_changes_nothing()
    {
        using var world = TwoScenes();
        using var _ = world.Enter();
        var warnings = new List<string>();
        world.Log.Written += entry => warnings.Add(entry.Text);
        Assert.True(world.Scenes.LoadInBackground("Three").Done);
        world.Scenes.Load("Three");
        world.Step(0);
        Assert.Single(warnings);
        Assert.Equal("One", world.Scenes.ActiveName);
    }

    [Fact]
    public void A_subscriber_may_leave_inside_the_call()
    {
        using var world = TwoScenes();
        int calls = 0;
        world.Scenes.Loaded += Once;
        world.Scenes.Load("Two");
        world.Run(0.1f);
        world.Scenes.Load("One");
        world.Run(0.1f);
        Assert.Equal(1, calls);

        void Once(string name)
        {
            calls++;
            world.Scenes.Loaded -= Once;
        }
    }

    [Fact]
    public void An_error_while_building_leaves_the_rest_of_the_scene()
    {
        using var world = Play.World(w => w.Scenes.Define("Half", scene =>
        {
            scene.Add("there").Add<Diary>();
            throw new FormatException();
        }));
        world.Scenes.Load("Half");
        Assert.IsType<FormatException>(Assert.Throws<InvalidOperationException>(() => world.Run(0.1f)).InnerException);
        Assert.StartsWith("there.create there.enable there.start", world.Ask(Diary.Read));
    }
}
