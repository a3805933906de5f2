namespace Ferrowind.Tests;

public sealed class BannerTests
{
    [Fact]
    public void Banners_come_one_after_the_other_in_the_order_of_the_deeds()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(1);
        var seen = new List<string>();
        match.Do(() =>
        {
            var victims = MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray();
            foreach (var victim in victims.Take(2))
            {
                victim.Transform.Position = MatchRun.Me.Transform.Position - MatchRun.Me.Transform.Forward * 3; // near, but out of the gun's way
                MatchRun.Me.YouKilledEnemy(victim.Transform, true);
            }
        });
        for (int i = 0; i < 70; i++)
        {
            match.Run(0.1f);
            string shown = match.Ask(() => InGameEvents.Instance!.inGamePlayEventText.Value);
            if (seen.LastOrDefault() != shown) seen.Add(shown);
        }
        Assert.Equal(["FIRST BLOOD", "HEAD SHOT", "DOUBLE KILL"], seen); // the second head shot looks like the first
    }
}
