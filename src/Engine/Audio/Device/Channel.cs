using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// One voice on the sound card. The game's thread says how it shall sound, the sound thread makes it so.
abstract class Channel
{
    /// The most that the loudness changes in one tick: a jump would click.
    const float LoudnessStep = 0.08f;
    /// Both ears hear what comes from one side.
    const float WidestPan = 0.7f;

    Tone heard = new(0, 0, 1, 0, false);
    AudioStream? stream;

    public Tone Wanted { get; set; }
    /// The voice is over: the channel fades out quickly and ends.
    public bool IsReleased { get; set; }

    /// On the sound thread. False when the channel is done with.
    public bool Tick()
    {
        if (stream == null)
        {
            if (IsReleased) return false;
            if ((stream = Start()) == null) return true;
            heard.Loudness = Wanted.Loudness;
            Raylib.SetAudioStreamVolume(stream.Value, heard.Loudness);
        }
        Adjust(stream.Value);
        if (IsReleased && (heard.IsPaused || heard.Loudness <= 0)) return false;
        Refill();
        return heard.IsPaused || Raylib.IsAudioStreamPlaying(stream.Value);
    }

    /// Null while the sound isn't loaded yet.
    protected abstract AudioStream? Start();
    protected virtual void Refill() { }
    public abstract void Close();

    void Adjust(AudioStream stream)
    {
        var wanted = IsReleased ? Wanted with { Loudness = 0 } : Wanted;
        if (heard.Loudness != wanted.Loudness)
        {
            heard.Loudness = Math.Clamp(wanted.Loudness, heard.Loudness - LoudnessStep, heard.Loudness + LoudnessStep);
            Raylib.SetAudioStreamVolume(stream, heard.Loudness);
        }
        if (heard.Pan != wanted.Pan) Raylib.SetAudioStreamPan(stream, (1 - wanted.Pan * WidestPan) / 2); // its 1 is the left
        if (heard.Pitch != wanted.Pitch) Raylib.SetAudioStreamPitch(stream, wanted.Pitch);
        if (heard.IsPaused != wanted.IsPaused)
        {
            if (wanted.IsPaused) Raylib.PauseAudioStream(stream);
            else Raylib.ResumeAudioStream(stream);
        }
        heard = wanted with { Loudness = heard.Loudness };
    }
}
