/*
 * Copies what a channel needs out of a voice; the source's pause and the common hold become one
 * flag.
 */
namespace Ferrowind.Engine.Audio.Device;

/// How a channel sounds.
record struct Tone(float Loudness, float Pan, float Pitch, int Dullness, bool IsPaused)
{
    public static Tone Of(Voice voice) => new(voice.Loudness, voice.Pan, voice.Pitch, voice.Dullness, voice.IsPaused || voice.IsHeld);
}
