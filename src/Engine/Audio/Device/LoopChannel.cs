using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// A short sound that goes round without a gap. It grows duller or clearer while it plays, as one walks round a corner.
sealed class LoopChannel(string file, float from) : Channel
{
    const int SixteenBits = 16;

    /// Frames that are handed over at a time: few, so that a corner is heard soon.
    const int Part = 4096;

    short[] sound = [], part = [];
    Dulling dulling = null!;
    AudioStream? stream;
    int next;

    protected override AudioStream? Start()
    {
        var wave = Raylib.LoadWave(file);
        if (Raylib.IsWaveValid(wave))
        {
            Raylib.WaveFormat(ref wave, (int)wave.SampleRate, SixteenBits, (int)wave.Channels);
            Begin(wave);
        }
        Raylib.UnloadWave(wave);
        return stream;
    }

    protected override void Refill()
    {
        while (Raylib.IsAudioStreamProcessed(stream!.Value)) HandOver(stream.Value);
    }

    public override void Close()
    {
        if (stream is { } own) Raylib.UnloadAudioStream(own);
    }

    unsafe void Begin(Wave wave)
    {
        int channels = (int)wave.Channels;
        sound = new Span<short>(wave.Data, (int)wave.SampleCount * channels).ToArray();
        part = new short[Part * channels];
        dulling = new((int)wave.SampleRate, channels);
        next = (int)(from * wave.SampleRate) * channels % sound.Length;
        Raylib.SetAudioStreamBufferSizeDefault(Part);
        var own = Raylib.LoadAudioStream(wave.SampleRate, SixteenBits, wave.Channels);
        stream = own;
        Refill();
        Raylib.PlayAudioStream(own);
    }

    unsafe void HandOver(AudioStream to)
    {
        for (int i = 0; i < part.Length; i++)
        {
            part[i] = sound[next];
            next = (next + 1) % sound.Length;
        }
        dulling.Apply(part, Wanted.Dullness);
        fixed (short* data = part) Raylib.UpdateAudioStream(to, data, Part);
    }
}
