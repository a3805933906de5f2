using System.Collections.Concurrent;
using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// Short sounds, decoded one after the other beside the game and kept.
sealed class SoundBank : IDisposable
{
    readonly ConcurrentDictionary<string, Raylib_cs.Sound?> sounds = new();
    readonly Lock loading = new();
    Task queue = Task.CompletedTask;
    bool isClosed;

    /// Null while the sound isn't there yet; asking for it makes it come.
    public Raylib_cs.Sound? Get(string file)
    {
        if (sounds.TryGetValue(file, out var sound)) return sound;
        if (sounds.TryAdd(file, null))
            lock (sounds) queue = queue.ContinueWith(_ => Load(file), TaskScheduler.Default);
        return null;
    }

    public void Dispose()
    {
        lock (loading) isClosed = true;
        foreach (var sound in sounds.Values)
            if (sound is { } loaded) Raylib.UnloadSound(loaded);
    }

    void Load(string file)
    {
        lock (loading)
        {
            if (isClosed) return;
            var wave = Raylib.LoadWave(file);
            if (Raylib.IsWaveValid(wave)) sounds[file] = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }
    }
}
