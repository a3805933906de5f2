namespace Ferrowind.Tests;

public sealed class TweenTests
{
    readonly Frames frames = new();
    readonly List<float> values = [];

    Tween Value(float time) => frames.Tweens.Value(null, 0, 10, time, value => values.Add(MathF.Round(value, 3)));

    [Fact]
    public void A_tween_begins_with_the_next_pass_and_ends_exactly()
    {
        string order = "";
        var tween = Value(0.3f).OnStart(() => order += "start ").OnEnd(() => order += "end");
        Assert.Equal("", order);
        frames.Step(6);
        Assert.Equal([3.333f, 6.667f, 10], values);
        Assert.Equal("start end", order);
        Assert.False(tween.IsRunning);
    }

    [Fact]
    public void No_time_a_delay_and_a_pause()
    {
        Value(0).Delay(0.2f);
        frames.Step();
        Assert.Empty(values);
        frames.Step();
        Assert.Equal([10], values);

        values.Clear();
        var held = Value(0.2f);
        frames.Step();
        held.Pause();
        frames.Step(5);
        held.Resume();
        frames.Step(3);
        Assert.Equal([5, 10], values);
    }

    [Fact]
    public void Ping_pong_comes_back_to_where_it_began()
    {
        Value(0.2f).PingPong(2);
        frames.Step(20);
        Assert.Equal([5, 10, 5, 0, 5, 10, 5, 0], values);
    }

    [Fact]
    public void Callbacks_may_cancel_and_create()
    {
        bool ended = false;
        Tween? cancelled = null;
        cancelled = Value(1).OnUpdate(_ => cancelled!.Cancel()).OnEnd(() => ended = true);
        frames.Tweens.Value(null, 0, 1, 0, _ => { }).OnEnd(() => Value(0));
        frames.Step();
        Assert.Equal([1], values);
        frames.Step(20);
        Assert.Equal([1, 10], values);
        Assert.False(ended);
    }

    [Fact]
    public void The_newest_of_two_that_drive_one_value_is_seen()
    {
        float seen = 0;
        frames.Tweens.Value(null, 0, 1, 0.2f, value => seen = value);
        frames.Tweens.Value(null, 5, 6, 0.2f, value => seen = value);
        frames.Step(2);
        Assert.Equal(6, seen);
    }

    [Theory]
    [InlineData(Ease.Linear, 0.5f)]
    [InlineData(Ease.QuadIn, 0.25f)]
    [InlineData(Ease.QuadOut, 0.75f)]
    [InlineData(Ease.CubicIn, 0.125f)]
    [InlineData(Ease.SineOut, 0.7071f)]
    [InlineData(Ease.BackOut, 1.0877f)]
    public void Eases_spread_the_way_over_the_time(Ease ease, float half) => Assert.Equal(half, ease.At(0.5f), 0.0001f);

    [Fact]
    public void Every_ease_goes_from_start_to_end_without_a_jump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 0.002f);
            Assert.Equal(1, ease.At(1), 0.002f);
            for (float time = 0; time < 1; time += 0.001f)
                Assert.True(MathF.Abs(ease.At(time + 0.001f) - ease.At(time)) < 0.03f, $"{ease} jumps at {time}");
        }
    }

    [Fact]
    public void A_curve_meets_its_points_at_an_even_pace()
    {
        Vector3[] points = [new(0, 0, 0), new(1, 0, 0), new(10, 0, 0), new(10, 0, 10)];
        var curve = new Curve(points);
        Assert.Equal(points[0], curve.At(0));
        Assert.Equal(points[3], curve.At(1));
        Assert.True(Vector3.Distance(points[2], curve.At(0.5f)) < 0.001f);
        Assert.True(Vector3.Distance(points[1], curve.At(0.05f)) < 0.001f);
        for (int i = 0; i < 100; i++)
            Assert.InRange(Vector3.Distance(curve.At(i / 100f), curve.At((i + 1) / 100f)), 0.1f, 0.35f);
    }
}
