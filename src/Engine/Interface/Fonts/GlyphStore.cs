namespace Ferrowind.Engine.Interface;

/// The painted characters of all sizes on the screen. New ones are painted on worker threads; meanwhile the nearest size serves.
internal sealed class GlyphStore(Log log)
{
    const int LargestSize = 256, SheetsToKeep = 300, FramesToKeep = 600;

    sealed class Entry
    {
        public volatile GlyphSheet? Sheet;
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
        return entry?.Sheet ?? Nearest(wanted, out pixels);
    }

    /// MayPaint: not while the window is being resized, when each frame would ask for other sizes.
    public void NextFrame(bool mayPaint)
    {
        this.mayPaint = mayPaint;
        frame++;
        if (entries.Count <= SheetsToKeep || frame % FramesToKeep != 0) return;
        foreach (var (key, entry) in entries)
            if (entry.LastUse < frame - FramesToKeep && entry.Sheet != null) entries.Remove(key);
    }

    void Paint(SheetKey key, Entry entry)
    {
        Interlocked.Increment(ref painting);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                entry.Sheet = GlyphSheet.Paint(key);
            }
            catch (Exception e)
            {
                log.Exception(e);
            }
            Interlocked.Decrement(ref painting);
        });
    }

    GlyphSheet? Nearest(SheetKey wanted, out int pixels)
    {
        GlyphSheet? nearest = null;
        pixels = 0;
        foreach (var (key, entry) in entries)
        {
            if (entry.Sheet is not { } sheet || key.Font != wanted.Font || key.Block != wanted.Block) continue;
            if (wanted.Softened + wanted.Grown > 0 != key.Softened + key.Grown > 0) continue;
            if (nearest != null && Math.Abs(key.Pixels - wanted.Pixels) >= Math.Abs(pixels - wanted.Pixels)) continue;
            (nearest, pixels) = (sheet, key.Pixels);
        }
        return nearest;
    }
}
