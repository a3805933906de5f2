namespace Ferrowind.Engine.Rendering;

/// Flat pictures that touch each other and nothing else. Place: the whole pixels of the window around them.
internal record struct QuadPart(Rect Place)
{
    public int Quads;
    /// Of all its pictures together.
    public float Pixels;
    /// Differs as soon as anything in it looks different.
    public ulong Content;
    /// For how many frames it has been the same.
    public int Age;

    public readonly bool Touches(Rect other) =>
        Place.X <= other.Right && other.X <= Place.Right && Place.Y <= other.Top && other.Y <= Place.Top;

    public readonly QuadPart With(Rect other)
    {
        float x = MathF.Min(Place.X, other.X), y = MathF.Min(Place.Y, other.Y);
        return new(new(x, y, MathF.Max(Place.Right, other.Right) - x, MathF.Max(Place.Top, other.Top) - y));
    }
}
