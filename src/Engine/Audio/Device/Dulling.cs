using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// What air and walls leave of a sound: its low tones.
static class Dulling
{
    /// Higher ones die away, for each degree of dullness.
    static readonly float[] highest = [5000, 2400, 1100];

    public static unsafe void Apply(Wave wave, int dullness)
    {
        const int SixteenBits = 16, Passes = 2;
        if (dullness <= 0 || wave.SampleSize != SixteenBits) return;
        var sound = new Span<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)); // it counts those of one channel
        float share = 1 - MathF.Exp(-MathF.Tau * highest[Math.Min(dullness, highest.Length) - 1] / wave.SampleRate);
        for (int pass = 0; pass < Passes; pass++)
            for (int channel = 0; channel < wave.Channels; channel++)
            {
                float level = 0;
                for (int i = channel; i < sound.Length; i += (int)wave.Channels)
                    sound[i] = (short)(level += (sound[i] - level) * share);
            }
    }
}
