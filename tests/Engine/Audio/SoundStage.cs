/*
 * Gives audio tests a world with three generated sounds and acts as its sound device. The
 * constructor writes the files, opens and enters the world, puts itself in as the device and
 * defines categories and ids. From then on the mixer calls Prepare and Play, which fill Prepared
 * and Heard for tests to read. Dispose undoes this and must run, or the world stays entered.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Audio;
using Ferrowind.Tests.Assets;

namespace Ferrowind.Tests;

/// A world with a few sounds and a device that remembers what it was given.
sealed class SoundStage : ISoundDevice
{
    const int Rate = 8000;

    readonly ContentFolder content = new();
    readonly IDisposable stay;

    public readonly World World;
    public readonly List<string> Prepared = [];
    public Mixer Audio => World.Audio;
    public List<Voice> Heard = [];

    public SoundStage()
    {
        content.Write("sounds/shot.wav", Wav(1));
        content.Write("sounds/shot 2.wav", Wav(1));
        content.Write("sounds/theme.wav", Wav(6));
        World = content.Open();
        stay = World.Enter();
        Audio.Device = this;
        Audio.DefineCategory("Music", null);
        // "Match" lies within "Music", so both volumes act on "theme".
        Audio.DefineCategory("Match", "Music");
        Audio.DefineCategory("Effects", null);
        Audio.Define("shot", new() { Clips = ["sounds/shot"], Category = "Effects" });
        Audio.Define("theme", new() { Clips = ["sounds/theme"], Category = "Match", Loop = true });
        Audio.Listener = new SceneObject("ear").Transform;
    }

    public AudioClip Clip(string name) => World.Assets.Load<AudioClip>("sounds/" + name)!;

    public static byte[] Wav(float seconds)
    {
        // Two bytes for each 16-bit mono sample: one second makes 16000. The RIFF size adds the 36
        // header bytes that follow it.
        int size = (int)(seconds * Rate) * 2;
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        file.Write("RIFF"u8);
        file.Write(size + 36);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write([1, 0, 1, 0]);
        file.Write(Rate);
        file.Write(Rate * 2);
        file.Write([2, 0, 16, 0]);
        file.Write("data"u8);
        file.Write(size);
        for (int i = 0; i < size / 2; i++) file.Write((short)(8000 * MathF.Sin(i * 440 * MathF.Tau / Rate)));
        return stream.ToArray();
    }

    void ISoundDevice.Prepare(AudioClip clip) => Prepared.Add(clip.Name);
    /// <summary>
    /// Copied, so Heard does not depend on what the mixer later does with its own list.
    /// </summary>
    void ISoundDevice.Play(IReadOnlyList<Voice> voices) => Heard = [.. voices];

    public void Dispose()
    {
        // The device is null after the first call, so a second one does nothing.
        if (World.Audio.Device != this) return;
        World.Audio.Device = null;
        World.Dispose();
        stay.Dispose();
        content.Dispose();
    }
}
