using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Finds what of the interface hasn't changed for a while, so that it need not be drawn piece by piece in each frame.
/// IsReady tells whether a picture can be drawn already.
internal sealed class StillParts(Func<Texture?, bool> isReady)
{
    const int Patience = 15;
    /// A picture longer than this part of the window lies over nearly everything; it and what comes before it are always drawn anew.
    const float Cover = 0.5f;
    /// A small picture costs as much as so many pixels more than it has.
    const int PixelsPerQuad = 400;

    readonly List<int> partOf = [];
    List<QuadPart> parts = [], before = [];
    Vector2 window;

    /// What has just proved to be still, and where it lies: to be painted before the next frame.
    public QuadBatch Fresh { get; } = new();
    public List<Rect> FreshPlaces { get; } = [];

    /// Fills the other batch with what is drawn anew, in its order; the places are those of all that was painted.
    public void Split(QuadBatch all, Vector2 size, QuadBatch moving, List<Rect> painted)
    {
        if (window != size) parts.Clear();
        window = size;
        (parts, before) = (before, parts);
        parts.Clear();
        moving.Clear();
        painted.Clear();
        Fresh.Clear();
        FreshPlaces.Clear();
        int first = AfterCovers(all);
        for (int quad = first; quad < all.Count; quad++) Join(PlaceOf(all, quad));
        Read(all, first);
        foreach (ref var part in CollectionsMarshal.AsSpan(parts))
        {
            part.Age = AgeOf(part);
            if (part.Age > Patience) painted.Add(part.Place);
            else if (part.Age == Patience) FreshPlaces.Add(part.Place);
        }
        foreach (var run in all.Runs)
            for (int quad = run.First; quad < run.First + run.Count; quad++)
            {
                int age = quad < first ? 0 : parts[partOf[quad - first]].Age;
                if (age <= Patience) Copy(all, run.Texture, quad, moving);
                if (age == Patience) Copy(all, run.Texture, quad, Fresh);
            }
    }

    int AfterCovers(QuadBatch all)
    {
        for (int quad = all.Count - 1; quad >= 0; quad--)
            if (PlaceOf(all, quad) is var place && (place.Width > window.X * Cover || place.Height > window.Y * Cover)) return quad + 1;
        return 0;
    }

    Rect PlaceOf(QuadBatch all, int quad)
    {
        Vector2 low = window, high = Vector2.Zero;
        foreach (ref readonly var corner in all.Corners.Slice(quad * 4, 4))
        {
            var point = new Vector2(corner.Position.X, corner.Position.Y);
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        low = Vector2.Max(new(MathF.Floor(low.X), MathF.Floor(low.Y)), Vector2.Zero);
        high = Vector2.Min(new(MathF.Ceiling(high.X), MathF.Ceiling(high.Y)), window);
        return new(low.X, low.Y, MathF.Max(0, high.X - low.X), MathF.Max(0, high.Y - low.Y));
    }

    /// Whatever it touches becomes one part with it, so that parts never touch each other.
    void Join(Rect place)
    {
        var whole = new QuadPart(place);
        for (int i = 0; i < parts.Count; i++)
        {
            if (!parts[i].Touches(whole.Place)) continue;
            whole = whole.With(parts[i].Place);
            parts[i] = parts[^1];
            parts.RemoveAt(parts.Count - 1);
            i = -1; // it may touch others now
        }
        parts.Add(whole);
    }

    void Read(QuadBatch all, int first)
    {
        partOf.Clear();
        foreach (var run in all.Runs)
        {
            if (run.First + run.Count <= first) continue;
            bool changes = run.Texture is { IsDrawn: true } || !isReady(run.Texture);
            ulong texture = (ulong)(run.Texture == null ? 0 : RuntimeHelpers.GetHashCode(run.Texture));
            for (int quad = Math.Max(first, run.First); quad < run.First + run.Count; quad++)
            {
                var place = PlaceOf(all, quad);
                int owner = 0;
                while (!parts[owner].Touches(place)) owner++;
                partOf.Add(owner);
                ref var part = ref CollectionsMarshal.AsSpan(parts)[owner];
                part.Quads++;
                part.Pixels += place.Width * place.Height;
                part.Content = Mix(part.Content, texture);
                foreach (ulong word in MemoryMarshal.Cast<QuadCorner, ulong>(all.Corners.Slice(quad * 4, 4))) part.Content = Mix(part.Content, word);
                if (changes) part.Age = -1;
            }
        }
    }

    static ulong Mix(ulong content, ulong word) => (BitOperations.RotateLeft(content, 5) ^ word) * 0x9E3779B97F4A7C15;

    /// What is mostly air comes cheaper piece by piece, and stays young.
    int AgeOf(in QuadPart part)
    {
        if (part.Age < 0 || part.Pixels == 0 || part.Place.Width * part.Place.Height > part.Pixels + part.Quads * PixelsPerQuad) return 0;
        foreach (ref readonly var old in CollectionsMarshal.AsSpan(before))
            if (old.Content == part.Content && old.Place == part.Place) return old.Age + 1;
        return 0;
    }

    static void Copy(QuadBatch from, Texture? texture, int quad, QuadBatch to)
    {
        var corners = from.Corners.Slice(quad * 4, 4);
        to.Add(texture, corners[0], corners[1], corners[2], corners[3]);
    }
}
