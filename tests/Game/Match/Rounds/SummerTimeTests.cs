namespace Ferrowind.Tests;

/// Changes the time zone of the whole program, and so runs alone.
[CollectionDefinition(nameof(SummerTimeTests), DisableParallelization = true), Collection(nameof(SummerTimeTests))]
public sealed class SummerTimeTests : IDisposable
{
    const string Setting = "TZ";

    readonly string? usual = Environment.GetEnvironmentVariable(Setting);

    public SummerTimeTests() => Live("Europe/Berlin");
    public void Dispose() => Live(usual);

    static void Live(string? zone)
    {
        Environment.SetEnvironmentVariable(Setting, zone);
        TimeZoneInfo.ClearCachedData();
    }

    [Theory, InlineData("2030-03-31T00:59:30Z"), InlineData("2030-10-27T00:59:30Z")]
    public void A_round_lasts_as_long_as_ever_when_summer_time_begins_or_ends(string start)
    {
        using var player = new Player();
        player.World.Time.UtcNow = DateTime.Parse(start).ToUniversalTime();
        RoundClock.Instance.Start(120, null);
        player.World.Run(60.5f);
        Assert.InRange(RoundClock.Instance.Remaining.TotalSeconds, 58, 60);
    }
}
