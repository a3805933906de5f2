using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// A long sound, read from its file while it plays.
sealed class StreamChannel(string file, bool loop, float from) : Channel
{
    const float ShortestSkip = 0.2f;

    /// Frames read ahead: enough for a busy machine.
    const int Ahead = 8192;

    Music? music;

    protected override AudioStream? Start()
    {
        Raylib.SetAudioStreamBufferSizeDefault(Ahead);
        var own = Raylib.LoadMusicStream(file);
        own.Looping = loop;
        if (from > ShortestSkip) Raylib.SeekMusicStream(own, from);
        Raylib.PlayMusicStream(own);
        music = own;
        return own.Stream;
    }

    protected override void Refill() => Raylib.UpdateMusicStream(music!.Value);

    public override void Close()
    {
        if (music is { } own) Raylib.UnloadMusicStream(own);
    }
}
