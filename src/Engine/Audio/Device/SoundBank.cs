using System.Collections.Concurrent;
using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// Short sounds, decoded one after the other beside the game and kept; duller ones only when they are first heard from afar.
sealed class SoundBank : IDisposable
{
    readonly ConcurrentDictionary<(string File, int Dullness), Raylib_cs.Sound?> sounds = new();
    readonly Lock loading = new();
    Task queue = Task.CompletedTask;
    bool isClosed;

    /// Null while the sound isn't there yet; asking for it makes it come.
    public Raylib_cs.Sound? Get(string file, int dullness = 0)
    {
        if (sounds.TryGetValue((file, dullness), out var sound)) return sound;
        if (sounds.TryAdd((file, dullness), null))
            lock (sounds) queue = queue.ContinueWith(_ => Load(file, dullness), TaskScheduler.Default);
        return null;
    }

    public void Dispose()
    {
        lock (loading) isClosed = true;
        foreach (var sound in sounds.Values)
            if (sound is { } loaded) Raylib.UnloadSound(loaded);
    }

    void Load(string file, int dullness)
    {
        lock (loading)
        {
            if (isClosed) return;
            var wave = Raylib.LoadWave(file);
            if (Raylib.IsWaveValid(wave))
            {
                Dulling.Apply(wave, dullness);
                sounds[(file, dullness)] = Raylib.LoadSoundFromWave(wave);
            }
            Raylib.UnloadWave(wave);
        }
    }
}
