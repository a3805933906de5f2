using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Pictures of surfaces in the graphics memory. They are decoded on worker threads, so that a new one never holds up a frame.
internal sealed class TextureStore(Quality quality)
{
    const int AllLevels = 16;

    sealed class Entry
    {
        public GpuTexture? Loaded;
        public bool IsKnown;
    }

    /// How pictures are shown smaller than they are.
    public int Reducing { get; } = quality.Smoothing ? Gl.LinearMipLinear : Gl.LinearMipNearest;

    readonly ConditionalWeakTable<Texture, Entry> entries = [];
    readonly ConcurrentQueue<(Entry For, MipPixels Pixels)> decoded = new();
    static readonly MipPixels whitePixel = new(1, 1, [255, 255, 255, 255], 1);
    readonly GpuTexture white = new(whitePixel, true, Gl.Linear);
    readonly HashSet<Texture> awaited = [];

    /// The graphics library's number: that of a white one when there is no picture; that of its stand-in, or 0, while it is still being read.
    public uint IdOf(Texture? texture)
    {
        if (texture == null || texture.IsUnloaded) return white.Id;
        var entry = entries.GetOrCreateValue(texture);
        if (!entry.IsKnown) Decode(texture, entry);
        if (entry.Loaded == null) return texture.StandIn is { } other && entries.TryGetValue(other, out var known) ? known.Loaded?.Id ?? 0 : 0;
        texture.StandIn = null;
        return entry.Loaded.Id;
    }

    /// From now on shows what is drawn there.
    public void Show(Texture texture, GpuTexture drawn)
    {
        var entry = entries.GetOrCreateValue(texture);
        (entry.Loaded, entry.IsKnown) = (drawn, true);
    }

    /// Makes sure that a picture will be there when it comes into view.
    public void Request(Texture? texture)
    {
        if (texture is { IsUnloaded: false } && !entries.TryGetValue(texture, out _)) awaited.Add(texture);
    }

    /// Loads all that was requested before it returns: while a scene is opened nobody minds.
    public void LoadRequested()
    {
        Parallel.ForEach(awaited, texture => Decode(texture, entries.GetOrCreateValue(texture), now: true));
        awaited.Clear();
        UploadDecoded(int.MaxValue);
    }

    public void UploadDecoded(int most = 2)
    {
        foreach (var texture in awaited) IdOf(texture);
        awaited.Clear();
        while (most-- > 0 && decoded.TryDequeue(out var next)) next.For.Loaded ??= new(next.Pixels, true, Reducing); // a camera may draw there by now
    }

    void Decode(Texture texture, Entry entry, bool now = false)
    {
        entry.IsKnown = true;
        texture.Freed += () => entries.Remove(texture);
        if (now) Read();
        else Task.Run(Read);

        void Read()
        {
            // A damaged picture counts as none.
            decoded.Enqueue((entry, texture.Pixels() is { } pixels ? new(texture.Width, texture.Height, pixels, AllLevels) : whitePixel));
        }
    }
}
