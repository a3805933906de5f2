using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// What air and walls leave of a sound: its low tones. It remembers the last ones, so that a sound may come in parts.
sealed class Dulling(int rate, int channels)
{
    const int Passes = 2, SixteenBits = 16;

    /// Higher ones die away, for each degree of dullness.
    static readonly float[] highest = [5000, 2400, 1100];

    readonly float[] levels = new float[Passes * channels];

    public static unsafe void Apply(Wave wave, int dullness)
    {
        if (dullness <= 0 || wave.SampleSize != SixteenBits) return;
        // It counts those of one channel.
        new Dulling((int)wave.SampleRate, (int)wave.Channels).Apply(new Span<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)), dullness);
    }

    public void Apply(Span<short> sound, int dullness)
    {
        float share = dullness <= 0 ? 1 : 1 - MathF.Exp(-MathF.Tau * highest[Math.Min(dullness, highest.Length) - 1] / rate);
        for (int pass = 0; pass < Passes; pass++)
            for (int channel = 0; channel < channels; channel++)
            {
                ref float level = ref levels[pass * channels + channel];
                for (int i = channel; i < sound.Length; i += channels) sound[i] = (short)(level += (sound[i] - level) * share);
            }
    }
}
