using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Audio;

/// An id of the game: what it sounds like, and the blend that was last set for it.
sealed class Sound(SoundItem item)
{
    AudioClip?[]? clips;
    int last;

    public SoundItem Item { get; } = item;
    public float Blend { get; set; }

    /// Kept, so that no play has to look for a file.
    public AudioClip?[] Clips(AssetStore assets) => clips ??= [.. Item.Clips.Select(assets.Load<AudioClip>)];

    /// Never the same twice in a row.
    public AudioClip? Choose(AssetStore assets, RandomSource random)
    {
        var all = Clips(assets);
        if (all.Length == 0) return null;
        last = (last + random.Range(1, all.Length)) % all.Length;
        return all[last];
    }
}
