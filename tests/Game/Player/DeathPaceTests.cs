namespace Ferrowind.Tests;

public sealed class DeathPaceTests
{
    const float ShortestLife = 5.1f, SecondsDead = 2.1f, BetweenPlaces = 0.1f, LongestStandstill = 10;

    /// However long a line or a game stands still, and whatever is heard at once afterwards.
    [Fact]
    public void Every_true_death_counts()
    {
        var luck = new Random(7);
        for (int match = 0; match < 50; match++)
        {
            var pace = new DeathPace();
            float died = -SecondsDead, dies = 3, standsUntil = 0;
            for (float now = 0; now < 300; now += BetweenPlaces)
            {
                if (now > standsUntil && luck.Next(60) == 0) standsUntil = now + luck.NextSingle() * LongestStandstill;
                float heard = MathF.Max(now, standsUntil);
                if (now >= dies)
                {
                    Assert.True(pace.Allows(heard), $"match {match}, {now:0.0} s, heard at {heard:0.0} s");
                    (died, dies) = (now, now + ShortestLife + luck.Next(2) * luck.NextSingle() * 9);
                }
                else if (now > died + SecondsDead) pace.Hear(heard);
            }
        }
    }

    [Theory]
    [InlineData(0.2f, 7)]
    [InlineData(2.5f, 7)]
    [InlineData(6, 6)]
    public void Who_dies_more_often_is_believed_now_and_then(float between, int believed)
    {
        var pace = new DeathPace();
        int deaths = 0;
        for (float now = 0; now < 32; now += BetweenPlaces)
        {
            pace.Hear(now);
            if (now % between < BetweenPlaces && pace.Allows(now)) deaths++;
        }
        Assert.InRange(deaths, believed - 1, believed);
    }
}
