namespace Ferrowind.Tests;

public sealed class WorldTests
{
    static readonly WorldValue<SceneObject?> instance = new();
    static readonly WorldValue<int> score = new(() => 7);

    [Fact]
    public void Each_world_has_values_of_its_own()
    {
        using World a = Play.World(), b = Play.World();
        a.Ask(() => score.Value = 8);
        Assert.Equal((8, 7), (a.Ask(() => score.Value), b.Ask(() => score.Value)));
        using (a.Enter())
        {
            instance.Value = new SceneObject("a");
            using (b.Enter()) Assert.True(instance.Value is null && World.Current == b);
            Assert.Equal((a, a), (World.Current, instance.Value!.World));
            instance.Value.DestroyNow();
            Assert.True(instance.Value is null);
        }
        Assert.Throws<InvalidOperationException>(() => score.Value);
    }

    [Fact]
    public void A_world_that_ends_takes_its_objects_along()
    {
        var world = Play.World();
        List<string> lines;
        using (world.Enter())
        {
            new SceneObject("kept").Add<Diary>(d => d.On["disable"] = _ => Assert.NotNull(world.Scenes.Find("other"))).Object.KeepAcrossScenes();
            new SceneObject("other").Add<Diary>();
            Diary.Read();
            lines = Diary.Lines;
        }
        world.Dispose();
        world.Dispose();
        Assert.Equal(["kept.disable", "other.disable", "kept.destroy", "other.destroy"], lines);
    }

    [Fact]
    public void A_run_ends_with_the_first_error_or_when_time_is_up()
    {
        using var world = Play.World();
        var thrown = new FormatException("first");
        world.Ask(() => new SceneObject("bad").Add<Diary>(d => d.On["frame"] = _ => throw thrown));
        var error = Assert.Throws<InvalidOperationException>(() => world.Run(0.1f));
        Assert.Same(thrown, error.InnerException);
        Assert.Contains("bad / Diary", error.Message);

        world.Ask(() => world.Scenes.Find("bad"))!.DestroyNow();
        Assert.Throws<TimeoutException>(() => world.RunUntil(() => false, limit: 0.1f));
        double start = world.Time.Now;
        world.RunUntil(() => world.Time.Now > start + 1, limit: 2);
        Assert.Equal(start + 1, world.Time.Now, 0.02);
    }

    [Fact]
    public void A_frame_in_which_nothing_new_happens_allocates_nothing()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        var parent = new SceneObject("parent").Transform;
        for (int i = 0; i < 100; i++) new SceneObject("child", parent).Add<Mover>();
        for (int i = 0; i < 50; i++) world.Step(0.02f);
        long ofASecond = Garbage.Of(() =>
        {
            for (int i = 0; i < 50; i++) world.Step(0.02f);
        });
        Assert.InRange(ofASecond, 0, 1000);
    }

    sealed class Mover : Component
    {
        protected override void OnPhysicsStep() => Transform.Position += Vector3.UnitX;
        protected override void OnFrame() => Enabled = !Enabled;
        protected override void OnLateFrame() => Transform.LookAt(Vector3.Zero);
    }
}
