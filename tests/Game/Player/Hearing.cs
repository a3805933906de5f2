using Ferrowind.Engine.Audio;

namespace Ferrowind.Tests;

/// Remembers what begins to sound in a world, and when.
sealed class Hearing : ISoundDevice
{
    readonly World world;
    readonly HashSet<Voice> known = [];

    public readonly record struct Heard(double Time, string Clip, float Loudness);

    public Hearing(World world) => (this.world, world.Audio.Device) = (world, this);

    public List<Heard> All { get; } = [];
    public IEnumerable<Heard> Steps => All.Where(heard => heard.Clip.StartsWith("Step ", StringComparison.Ordinal));

    void ISoundDevice.Prepare(AudioClip clip) { }

    void ISoundDevice.Play(IReadOnlyList<Voice> voices)
    {
        known.IntersectWith(voices);
        foreach (var voice in voices)
            if (known.Add(voice)) All.Add(new(world.Time.Now, voice.Clip.Name, voice.Loudness));
    }

    public void Dispose() { }
}
