using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Audio;

/// An id of the game: what it sounds like, and the blend that was last set for it.
sealed class Sound(SoundItem item)
{
    public SoundItem Item { get; } = item;
    public float Blend { get; set; }

    public AudioClip? Choose(AssetStore assets, RandomSource random) =>
        Item.Clips.Length > 0 ? assets.Load<AudioClip>(Item.Clips[random.Range(0, Item.Clips.Length)]) : null;
}
