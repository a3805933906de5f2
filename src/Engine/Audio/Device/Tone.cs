namespace Ferrowind.Engine.Audio.Device;

/// How a channel sounds.
record struct Tone(float Loudness, float Pan, float Pitch, bool IsPaused)
{
    public static Tone Of(Voice voice) => new(voice.Loudness, voice.Pan, voice.Pitch, voice.IsPaused || voice.IsHeld);
}
