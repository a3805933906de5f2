using System.Globalization;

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

    /// What the computer's clock says at each visit, in days, and the game's days that have passed then.
    [Theory]
    [InlineData("0 30 0 1 2 3", "0 30 30 31 32 33")] // ahead once
    [InlineData("0 1 0 1 0 1 2 3", "0 1 1 1 1 1 2 3")] // to and fro wins nothing
    [InlineData("0 30 0 1 2 1 2 1 2 3", "0 30 30 31 32 32 32 32 32 33")] // nor later
    [InlineData("100 0 101 102", "100 100 101 102")] // a clock without a battery
    [InlineData("0 60 60.5 59", "0 60 60.5 60.5")]
    public void Time_goes_on_from_visit_to_visit_whatever_the_computer_is_set_to(string computer, string game)
    {
        var (latest, counted) = (default(DateTime), default(DateTime));
        var days = new List<double>();
        foreach (string day in computer.Split(' '))
        {
            var clock = new Clock(10, Noon.AddDays(double.Parse(day, CultureInfo.InvariantCulture)));
            clock.GoOnFrom(latest, counted);
            days.Add(Math.Round((clock.UtcNow - Noon).TotalDays, 2));
            clock.Advance(0.1f);
            (latest, counted) = (clock.UtcNow, clock.Counted);
        }
        Assert.Equal(game, string.Join(' ', days.Select(day => day.ToString(CultureInfo.InvariantCulture))));
    }

    [Fact]
    public void A_clock_that_is_set_while_the_program_runs_counts_once_too()
    {
        var system = new SetClock { Utc = Noon };
        var clock = new Clock(10, default);
        clock.Follow(system);
        var first = clock.UtcNow;
        foreach (int hours in new[] { 24, 0, 24, 0, 24 })
        {
            system.Utc = Noon.AddHours(hours);
            Assert.Equal(first.AddDays(1), clock.UtcNow, TimeSpan.FromMilliseconds(1));
        }
    }

    [Fact]
    public void There_is_a_tomorrow_even_at_the_end_of_the_calendar()
    {
        var system = new SetClock { Utc = DateTime.MaxValue.AddMinutes(-1) };
        var clock = new Clock(10, default);
        clock.GoOnFrom(DateTime.MaxValue, DateTime.MaxValue);
        clock.Follow(system);
        var first = clock.UtcNow;
        system.Utc = system.Utc.AddSeconds(30);
        Assert.Equal(30, (clock.UtcNow - first).TotalSeconds, 1.0);
        Assert.True(clock.UtcNow.AddYears(10) > first);
    }

    sealed class SetClock : TimeProvider
    {
        public DateTime Utc;
        public override DateTimeOffset GetUtcNow() => new(Utc);
    }
}
