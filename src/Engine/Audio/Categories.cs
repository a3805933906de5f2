namespace Ferrowind.Engine.Audio;

/// Groups of sounds with a volume of their own. One may lie in another; then both count.
sealed class Categories
{
    readonly Dictionary<string, Category> all = [];

    sealed class Category(Category? parent)
    {
        public float Volume = 1;
        public float Whole => Volume * (parent?.Whole ?? 1);
    }

    public void Define(string name, string? parent) => all[name] = new(parent == null ? null : all.GetValueOrDefault(parent));

    public void SetVolume(string name, float volume)
    {
        if (all.TryGetValue(name, out var category)) category.Volume = Math.Clamp(volume, 0, 1);
    }

    /// Counts everything that the category lies in.
    public float Volume(string name) => all.GetValueOrDefault(name)?.Whole ?? 1;
}
