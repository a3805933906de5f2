/*
 * Sends one second of stereo sound through a Limiter in blocks of 441 frames, as a device would,
 * and compares the result with the input. The limiter gives sound back late, so the test measures
 * that delay first and shifts by it.
 */
using Ferrowind.Engine.Audio.Device;

namespace Ferrowind.Tests;

public sealed class LimiterTests
{
    const float Loudest = 0.9f;
    const int Rate = 44100, Part = 441;

    [Fact]
    public void Nothing_is_too_loud_and_what_is_soft_stays_as_it_is()
    {
        float[] sound = new float[2 * Rate];
        for (int i = 0; i < sound.Length; i++) sound[i] = 0.5f * MathF.Sin(i / 2 * 440 * MathF.Tau / Rate);
        // The factor climbs from 1 to 7.99 again and again, which lifts peaks to about 4.
        for (int i = 0; i < 3000; i++) sound[20000 + i] *= 1 + i % 700 / 100f; // several guns at once
        var heard = (float[])sound.Clone();
        var limiter = new Limiter(Loudest);
        for (int at = 0; at < heard.Length; at += 2 * Part) limiter.Apply(heard.AsSpan(at, 2 * Part));

        Assert.InRange(heard.Max(MathF.Abs), Loudest * 0.9f, Loudest + 1e-5f);
        int delay = Array.FindIndex(heard, sample => sample != 0) - Array.FindIndex(sound, sample => sample != 0);
        Assert.All(Enumerable.Range(delay, 19000 - delay), i => Assert.Equal(sound[i - delay], heard[i]));
        Assert.All(Enumerable.Range(sound.Length - 1000, 1000), i => Assert.Equal(sound[i - delay], heard[i], 0.01f));
    }
}
