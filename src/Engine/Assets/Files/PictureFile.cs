namespace Ferrowind.Engine.Assets.Files;

/// A PNG file of which at first only the size is read.
internal sealed class PictureFile(string file, PngHeader header)
{
    readonly Lock decoding = new();
    readonly WeakReference<byte[]?> decoded = new(null);

    public int Width => header.Width;
    public int Height => header.Height;

    public static PictureFile Open(string file) => new(file, PngHeader.Read(file));

    /// Decodes at the first call and again when nobody uses the pixels any more; a second thread waits for the first.
    public byte[] Pixels()
    {
        lock (decoding)
        {
            if (decoded.TryGetTarget(out byte[]? pixels)) return pixels;
            pixels = Damaged.Guard(file, PngReader.Read).Pixels;
            decoded.SetTarget(pixels);
            return pixels;
        }
    }
}
