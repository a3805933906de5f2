/*
 * Plays an alias of the bank's decoded sound, so that shots that overlap share its samples; the
 * alias has to go before the bank unloads that sound.
 */
using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// A short sound from the bank, played once.
sealed class ShotChannel(SoundBank bank, string file, int dullness) : Channel
{
    Raylib_cs.Sound? sound;

    protected override AudioStream? Start()
    {
        // Null until the bank has decoded it; the first request is what queues the decoding.
        if (bank.Get(file, dullness) is not { } shared) return null;
        var own = Raylib.LoadSoundAlias(shared);
        Raylib.PlaySound(own);
        sound = own;
        return own.Stream;
    }

    public override void Close()
    {
        if (sound is { } own) Raylib.UnloadSoundAlias(own);
    }
}
