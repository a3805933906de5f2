using System.Collections.Concurrent;
using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// One big texture that holds many small pictures, packed in rows.
internal sealed unsafe class PicturePage
{
    public const int Width = 2048, Levels = 4;
    /// Each picture starts on a full pixel of the smallest copy and repeats its edge around itself, so that neighbours never shine through.
    public const int Margin = 1 << (Levels - 1);
    const int Rgba = 0x1908, UnsignedByte = 0x1401, MostLevel = 0x813D;

    readonly GpuTexture texture;
    readonly ConcurrentQueue<(int X, int Y, int Width, int Height)> vacated = new();
    int rowTop, rowHeight, rowEnd;

    public PicturePage(int filter)
    {
        texture = new(Width, Width, Levels, filter);
        Rlgl.EnableTexture(Id);
        Gl.TextureSetting(Gl.Texture2D, MostLevel, Levels - 1);
        Rlgl.DisableTexture();
    }

    public uint Id => texture.Id;
    public bool IsEmpty => rowTop + rowHeight == 0;

    /// Finds room for a picture that already has its margin; null when the page is full.
    public PageSlot? Place(int width, int height)
    {
        for (int i = vacated.Count; i > 0 && vacated.TryDequeue(out var old); i--)
        {
            if (old.Width == width && old.Height == height) return new(this, old.X, old.Y, width, height);
            vacated.Enqueue(old);
        }
        if (rowEnd + width > Width) (rowTop, rowHeight, rowEnd) = (rowTop + rowHeight, 0, 0);
        if (rowTop + height > Width) return null;
        rowEnd += width;
        rowHeight = Math.Max(rowHeight, height);
        return new(this, rowEnd - width, rowTop, width, height);
    }

    /// Comes from the garbage collector's thread.
    public void Vacate(PageSlot slot) => vacated.Enqueue((slot.X, slot.Y, slot.Width, slot.Height));

    public void Write(MipPixels picture, PageSlot slot)
    {
        Rlgl.EnableTexture(Id);
        for (int level = 0; level < picture.Levels; level++)
        {
            int width = picture.WidthOf(level), height = picture.HeightOf(level);
            fixed (byte* pixels = picture.Level(level))
                Gl.UpdateTexture(Gl.Texture2D, level, slot.X >> level, slot.Y >> level, width, height, Rgba, UnsignedByte, pixels);
        }
        Rlgl.DisableTexture();
    }
}
