using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Assets;

/// A picture for surfaces and the interface. Its size is known at once; its pixels are decoded when something asks for them.
public sealed class Texture
{
    public string Name;

    readonly PictureFile? file;
    readonly Action<string>? warn;
    byte[]? pixels;
    bool isDamaged;

    public int Width { get; }
    public int Height { get; }

    /// Nothing is drawn in place of an unloaded texture, until something that uses it is loaded again.
    public bool IsUnloaded { get; private set; }

    /// A device paints it, again and again.
    internal bool IsDrawn => file == null && pixels == null;

    /// Shown in its place until it has been read; without one there is nothing to see so long.
    public Texture? StandIn { get; set; }

    /// A texture made in code: red, green, blue and opacity of each pixel, in rows from the top left corner.
    public Texture(string name, int width, int height, byte[] pixels) : this(name, width, height)
    {
        if (pixels.Length != width * height * 4) throw new ArgumentException("A texture needs four bytes for each pixel", nameof(pixels));
        this.pixels = pixels;
    }

    /// A texture that only a device fills.
    internal Texture(string name, int width, int height) => (Name, Width, Height) = (name, width, height);

    /// Warn may be called from any thread.
    internal Texture(string name, PictureFile file, Action<string> warn) : this(name, file.Width, file.Height) =>
        (this.file, this.warn) = (file, warn);

    /// Four bytes for each pixel, in rows from the top left corner; null when there are none. From any thread.
    internal byte[]? Pixels()
    {
        if (IsUnloaded || isDamaged) return null;
        if (pixels != null || file == null) return pixels;
        try
        {
            return file.Pixels();
        }
        catch (Exception e) when (Damaged.IsExpected(e))
        {
            isDamaged = true;
            warn?.Invoke($"{Name} is damaged: {e.Message}");
            return null;
        }
    }

    /// Decodes the pixels on another thread, so that they are at hand when a device asks.
    internal void Prefetch() => ThreadPool.QueueUserWorkItem(_ => Pixels());

    /// For whoever holds a copy of its pixels: told once.
    internal Action? Freed { get; set; }

    internal void Unload()
    {
        IsUnloaded = true;
        pixels = null;
        Freed?.Invoke();
        Freed = null;
    }

    internal void Wake()
    {
        if (file != null) IsUnloaded = false;
    }
}
