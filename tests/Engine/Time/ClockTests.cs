namespace Ferrowind.Tests;

public sealed class ClockTests
{
    static readonly DateTime Noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void A_slow_frame_slows_the_game()
    {
        var clock = new Clock(10, Noon);
        clock.Advance(0.05f);
        clock.Advance(3);
        Assert.Equal((0.1f, 2, 10.15, 13.05), (clock.Delta, clock.Frame, Math.Round(clock.Now, 5), Math.Round(clock.Real, 5)));
        clock.InPhysics = true;
        Assert.Equal(0.02f, clock.Delta);
    }

    [Fact]
    public void Without_a_window_the_time_of_day_goes_along_and_can_be_set()
    {
        var clock = new Clock(10, Noon);
        clock.Advance(0.1f);
        Assert.Equal(Noon.AddSeconds(0.1), clock.UtcNow, TimeSpan.FromMilliseconds(1));
        clock.UtcNow = Noon.AddDays(-3);
        clock.Advance(0.1f);
        Assert.Equal(Noon.AddDays(-3).AddSeconds(0.1), clock.UtcNow, TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void No_two_reads_give_the_same_time_and_none_goes_back()
    {
        var system = new SetClock { Utc = Noon };
        var clock = new Clock(10, default);
        clock.Follow(system);
        var first = clock.UtcNow;
        Assert.Equal(first.AddTicks(1), clock.UtcNow);

        system.Utc = Noon.AddHours(-1);
        var setBack = clock.UtcNow;
        Assert.True(setBack > first);
        system.Utc += TimeSpan.FromMinutes(5);
        Assert.Equal(first.AddMinutes(5), clock.UtcNow, TimeSpan.FromMilliseconds(1));
    }

    sealed class SetClock : TimeProvider
    {
        public DateTime Utc;
        public override DateTimeOffset GetUtcNow() => new(Utc);
    }
}
