using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Pictures that cover much of the view, like smoke right before the eye, enlarged beforehand. They are drawn without smoothing, which
/// saves three quarters of the time that reading them takes without a graphics card.
internal sealed class CloseUps
{
    const int Width = 512;

    sealed class Entry
    {
        public GpuTexture? Loaded;
    }

    readonly ConditionalWeakTable<Texture, Entry> entries = [];
    readonly ConcurrentQueue<(Entry For, MipPixels Pixels)> enlarged = new();

    /// Null when there is none yet, or no need for one.
    public PicturePlace? Find(Texture texture)
    {
        if (texture.Width >= Width) return null;
        if (entries.TryGetValue(texture, out var entry)) return entry.Loaded is { } loaded ? new(loaded.Id, Vector2.Zero, Vector2.One) : null;
        entries.Add(texture, entry = new());
        Task.Run(() => Enlarge(texture, entry));
        return null;
    }

    public void Upload()
    {
        while (enlarged.TryDequeue(out var next)) next.For.Loaded = new(next.Pixels, false, Gl.Nearest);
    }

    void Enlarge(Texture texture, Entry entry)
    {
        if (texture.Pixels() is not { } pixels) return;
        int times = Width / texture.Width;
        var wide = MipPixels.Enlarge(MipPixels.Premultiply(pixels), texture.Width, texture.Height, times);
        enlarged.Enqueue((entry, new(texture.Width * times, texture.Height * times, wide, 1)));
    }
}
