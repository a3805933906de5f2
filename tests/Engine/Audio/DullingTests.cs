/*
 * Runs Dulling.Apply over a stereo sound with a 200 Hz tone on the left and a 5500 Hz tone on the
 * right, then compares the peaks that are left. The samples are changed in place. Dullness 9 has
 * the same limits as 3.
 */
using Ferrowind.Engine.Audio.Device;
using Raylib_cs;

namespace Ferrowind.Tests;

public sealed class DullingTests
{
    const int Rate = 44100, Samples = 4410;

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 0.95f, 0.5f)]
    [InlineData(3, 0.9f, 0.1f)]
    [InlineData(9, 0.9f, 0.1f)]
    public unsafe void High_tones_go_and_low_ones_stay(int dullness, float low, float high)
    {
        short[] sound = new short[2 * Samples]; // a low tone on the left, a high one on the right
        for (int i = 0; i < Samples; i++)
            for (int side = 0; side < 2; side++) sound[2 * i + side] = (short)(10000 * MathF.Sin(i * MathF.Tau * (side == 0 ? 200 : 5500) / Rate));
        fixed (short* data = sound)
            Dulling.Apply(new() { SampleCount = Samples, SampleRate = Rate, SampleSize = 16, Channels = 2, Data = data }, dullness);
        Assert.InRange(Loudest(0), low * 0.99f, 1);
        Assert.InRange(Loudest(1), 0, high);

        // Only the second half counts, so the filter has time to settle.
        float Loudest(int side) => Enumerable.Range(Samples / 2, Samples / 2).Max(i => MathF.Abs(sound[2 * i + side])) / 10000;
    }
}
