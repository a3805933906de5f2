/*
 * Checks the ranges of the random source and what depends on its seed: numbers drawn in turn
 * repeat for equal seeds, while noise is the same for different ones.
 */
namespace Ferrowind.Tests;

public sealed class RandomSourceTests
{
    [Fact]
    public void Ranges_hold_and_equal_seeds_agree()
    {
        RandomSource random = new(3), twin = new(3);
        var whole = new HashSet<int>();
        for (int i = 0; i < 2000; i++)
        {
            whole.Add(random.Range(2, 5));
            Assert.InRange(random.Range(-1f, 1f), -1, 1);
            Assert.True(random.InSphere().Length() <= 1);
            Assert.Equal(1, random.Rotation().Length(), 0.0001f);
        }
        // The upper end of a whole range is left out, so 5 must not turn up; a range from 7 to 7
        // gives 7.
        Assert.Equal([2, 3, 4], whole.Order());
        Assert.Equal(7, random.Range(7, 7));
        // random has moved on by now, so the untouched twin is compared with a fresh source.
        Assert.Equal(new RandomSource(3).Range(0f, 1f), twin.Range(0f, 1f));
    }

    [Fact]
    public void Noise_is_smooth_varied_and_the_same_in_every_world()
    {
        RandomSource a = new(1), b = new(2);
        // These start at the wrong ends, so that the first value inside 0 to 1 takes the place of
        // both.
        float least = 1, most = 0;
        for (float x = -20; x < 20; x += 0.01f)
        {
            float here = a.Noise(x, 3.3f);
            Assert.Equal(here, b.Noise(x, 3.3f));
            Assert.True(MathF.Abs(here - a.Noise(x + 0.01f, 3.3f)) < 0.03f);
            (least, most) = (MathF.Min(least, here), MathF.Max(most, here));
        }
        Assert.True(least is >= 0 and < 0.3f && most is <= 1 and > 0.7f, $"{least} to {most}");
    }
}
