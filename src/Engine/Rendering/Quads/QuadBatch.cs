using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Flat pictures in the order in which they cover each other.
internal sealed class QuadBatch
{
    /// Stands for no picture at all, which costs less on large areas: from 0 to 1 across the colour fades away, fast at first.
    public static readonly Texture Fading = new("fading", 1, 1);

    readonly List<QuadCorner> corners = [];
    readonly List<QuadRun> runs = [];

    public int Count => corners.Count / 4;
    public ReadOnlySpan<QuadRun> Runs => CollectionsMarshal.AsSpan(runs);
    public Span<QuadCorner> Corners => CollectionsMarshal.AsSpan(corners);

    public void Clear()
    {
        corners.Clear();
        runs.Clear();
    }

    /// The corners go round; without a texture the quad is plain.
    public void Add(Texture? texture, in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d, bool isWide = false)
    {
        if (runs.Count > 0 && ReferenceEquals(runs[^1].Texture, texture) && runs[^1].IsWide == isWide) CollectionsMarshal.AsSpan(runs)[^1].Count++;
        else runs.Add(new(texture, isWide, Count, 1));
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        corners.Add(d);
    }
}
