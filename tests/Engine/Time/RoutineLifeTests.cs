namespace Ferrowind.Tests;

public sealed class RoutineLifeTests
{
    static IEnumerator<Wait> EachFrame(Action then)
    {
        while (true)
        {
            then();
            yield return Wait.NextFrame;
        }
    }

    [Theory]
    [InlineData(Life.Free, "hidden shown gone")]
    [InlineData(Life.UntilDestroyed, "hidden shown")]
    [InlineData(Life.WhileActive, "")]
    [InlineData(Life.StopsWithObject, "")]
    public void A_life_decides_what_a_routine_survives(Life life, string survives)
    {
        using var world = Play.Scene(scene => scene.Add("a"));
        using var _ = world.Enter();
        var a = world.Scenes.Find("a")!;
        var lived = new List<string>();
        bool stepped = false;
        var routine = world.Routines.Run(EachFrame(() => stepped = true), life, a);

        void Frame(string state)
        {
            stepped = false;
            world.Step(0.1f);
            Assert.Equal(stepped, world.Routines.IsRunning(routine));
            if (stepped) lived.Add(state);
        }

        a.Active = false;
        Frame("hidden");
        a.Active = true;
        Frame("shown");
        a.DestroyNow();
        Frame("gone");
        Assert.Equal(survives, string.Join(' ', lived));
    }

    [Theory]
    [InlineData(Life.WhileActive, true)]
    [InlineData(Life.StopsWithObject, false)]
    public void Hiding_between_two_steps_matters_only_to_what_stops_with_the_object(Life life, bool goesOn)
    {
        using var world = Play.Scene(scene => scene.Add("parent"));
        using var _ = world.Enter();
        var parent = world.Scenes.Find("parent")!;
        bool done = false;
        var routine = world.Routines.After(0.2f, () => done = true, life, new SceneObject("child", parent.Transform));
        parent.Active = false;
        Assert.Equal(goesOn, world.Routines.IsRunning(routine));
        parent.Active = true;
        world.Run(0.5f);
        Assert.Equal(goesOn, done);
    }

    [Fact]
    public void Nothing_starts_on_an_object_that_is_hidden_or_gone()
    {
        using var world = Play.Scene(scene => scene.Add("a"));
        using var _ = world.Enter();
        var a = world.Scenes.Find("a")!;
        string ran = "";
        a.Active = false;
        world.Routines.After(0, () => ran += "stops", Life.StopsWithObject, a);
        world.Routines.After(0, () => ran += "active", Life.WhileActive, a);
        world.Routines.After(0, () => ran += "exists", Life.UntilDestroyed, a);
        a.DestroyNow();
        world.Routines.After(0, () => ran += "gone", Life.UntilDestroyed, a);
        Assert.Equal("exists", ran);
    }

    [Fact]
    public void Two_ends_of_frame_lie_after_the_start_of_a_new_scene()
    {
        using var world = Play.Scene(_ => { });
        using var _ = world.Enter();
        world.Scenes.Define("Next", scene => scene.Add("a").Add<Diary>());
        IEnumerator<Wait> Change()
        {
            yield return Wait.NextFrame;
            world.Scenes.Load("Next");
            yield return Wait.EndOfFrame;
            Diary.Lines.Add("first end");
            yield return Wait.EndOfFrame;
            Diary.Lines.Add("second end");
        }
        world.Routines.Run(Change());
        world.Step(0);
        world.Step(0);
        Assert.Equal("first end a.create a.enable a.start a.frame a.late second end", Diary.Read());
    }
}
