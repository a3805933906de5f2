namespace Ferrowind.Tests;

public sealed class DeathPaceTests
{
    const float ShortestLife = 5.1f, LongestDelay = 10;

    /// However long a line stands still, and whatever is heard at once afterwards.
    [Fact]
    public void Every_true_death_counts()
    {
        var luck = new RandomSource(7);
        for (int match = 0; match < 200; match++)
        {
            var pace = new DeathPace();
            float died = 0, heard = 0;
            for (int i = 0; i < 40; i++)
            {
                died += ShortestLife + (luck.Range(0, 3) == 0 ? luck.Range(0f, 20f) : 0);
                heard = MathF.Max(heard, died + luck.Range(0f, LongestDelay));
                Assert.True(pace.Allows(heard));
            }
        }
    }
}
