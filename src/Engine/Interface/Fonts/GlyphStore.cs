namespace Ferrowind.Engine.Interface;

/// The painted characters of all sizes on the screen. New ones are painted on worker threads; meanwhile the nearest size serves.
internal sealed class GlyphStore(World world)
{
    const int LargestSize = 256, SheetsToKeep = 300, FramesToKeep = 600;

    sealed class Entry
    {
        public volatile GlyphSheet? Painted;
        public GlyphSheet? Ready; // also in the graphics memory
        public long LastUse;
    }

    readonly Dictionary<SheetKey, Entry> entries = [];
    int painting;
    long frame;
    bool mayPaint = true;

    /// Everything asked for has been painted.
    public bool IsReady => Volatile.Read(ref painting) == 0;

    /// Also gives the size in which the sheet was painted. Null: nothing of the kind is ready yet.
    public GlyphSheet? Find(SheetKey wanted, out int pixels)
    {
        wanted = wanted with { Pixels = Math.Clamp(wanted.Pixels, 1, LargestSize) };
        pixels = wanted.Pixels;
        if (!entries.TryGetValue(wanted, out var entry) && mayPaint) Paint(wanted, entry = entries[wanted] = new());
        if (entry != null) entry.LastUse = frame;
        return entry != null && Ready(entry) is { } sheet ? sheet : Nearest(wanted, out pixels);
    }

    /// MayPaint: not while the window is being resized, when each frame would ask for other sizes.
    public void NextFrame(bool mayPaint)
    {
        this.mayPaint = mayPaint;
        frame++;
        if (entries.Count <= SheetsToKeep || frame % FramesToKeep != 0) return;
        foreach (var (key, entry) in entries)
            if (entry.LastUse < frame - FramesToKeep && entry.Painted != null) entries.Remove(key);
    }

    void Paint(SheetKey key, Entry entry)
    {
        Interlocked.Increment(ref painting);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                entry.Painted = GlyphSheet.Paint(key);
            }
            catch (Exception e)
            {
                world.Log.Exception(e);
            }
            Interlocked.Decrement(ref painting);
        });
    }

    /// A sheet must not replace another size before the display has it, else letters would vanish for some frames.
    GlyphSheet? Ready(Entry entry)
    {
        if (entry.Ready == null && entry.Painted is { } sheet && world.Stage.Display?.Has(sheet.Texture) != false) entry.Ready = sheet;
        return entry.Ready;
    }

    GlyphSheet? Nearest(SheetKey wanted, out int pixels)
    {
        GlyphSheet? nearest = null;
        pixels = 0;
        foreach (var (key, entry) in entries)
        {
            if (key.Font != wanted.Font || key.Block != wanted.Block || entry.Ready is not { } sheet) continue;
            if (wanted.Softened + wanted.Grown > 0 != key.Softened + key.Grown > 0) continue;
            if (nearest != null && Math.Abs(key.Pixels - wanted.Pixels) >= Math.Abs(pixels - wanted.Pixels)) continue;
            (nearest, pixels) = (sheet, key.Pixels);
        }
        return nearest;
    }
}
