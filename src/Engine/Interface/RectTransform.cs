namespace Ferrowind.Engine.Interface;

/// The place of an element of the interface: a rectangle that hangs on its parent's by anchors.
/// The outermost one of a tree fills the virtual screen, unless its canvas stands in the world.
public sealed class RectTransform : Transform
{
    static readonly Vector2 Middle = new(0.5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, anchored, sizeDelta = new(100);
    float depth;
    bool standsInWorld;

    [NotCopied] Vector2 size;
    [NotCopied] int sizeVersion = -1;

    /// The corners of the parent (0 to 1) on which this rectangle's lower left and upper right corners hang.
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// The point of the rectangle (0 to 1) that is its position and about which it turns and grows.
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// From the anchors to the pivot.
    public Vector2 Anchored { get => anchored; set => Set(ref anchored, value); }

    /// How much larger than the space between its anchors: its size, when the anchors are one point.
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Size
    {
        get
        {
            int now = Version;
            if (sizeVersion == now) return size;
            size = FillsScreen ? ScreenSize : ParentSize * (anchorMax - anchorMin) + sizeDelta;
            sizeVersion = now;
            return size;
        }
    }

    /// The rectangle in its own space, whose origin is the pivot.
    public Rect Rect
    {
        get
        {
            var own = Size;
            return new(-pivot.X * own.X, -pivot.Y * own.Y, own.X, own.Y);
        }
    }

    /// The middle of the rectangle in the world: on full-screen canvases a point of the screen.
    public Vector3 Centre => ToWorld(new(Rect.Centre, 0));

    public override Vector3 LocalPosition
    {
        get => FillsScreen ? new(ScreenSize * pivot, 0) : new(AnchorPoint + anchored, depth);
        set
        {
            depth = value.Z;
            Anchored = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    internal bool StandsInWorld
    {
        get => standsInWorld;
        set => Set(ref standsInWorld, value);
    }

    internal RectTransform Outermost => Outer is { } outer ? outer.Outermost : this;

    RectTransform? Outer => Parent as RectTransform;
    bool FillsScreen => !standsInWorld && Outer is null;
    Vector2 ScreenSize => new(World.Screen.Width, World.Screen.Height);
    Vector2 ParentSize => Outer?.Size ?? Vector2.Zero;
    Vector2 AnchorPoint => Outer is { } outer ? outer.Size * (anchorMin + (anchorMax - anchorMin) * pivot - outer.pivot) : Vector2.Zero;

    /// Hangs on one point of the parent (0 to 1), at a distance from it, with a fixed size.
    public RectTransform Hang(Vector2 on, Vector2 at, Vector2 size)
    {
        (AnchorMin, AnchorMax, Anchored, SizeDelta) = (on, on, at, size);
        return this;
    }

    /// Covers the parent but for these margins.
    public RectTransform Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax, SizeDelta) = (Vector2.Zero, Vector2.One, new(-left - right, -bottom - top));
        Anchored = new(left - (left + right) * pivot.X, bottom - (bottom + top) * pivot.Y);
        return this;
    }

    void Set<T>(ref T field, T value)
    {
        if (IsDestroyed || EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkMoved();
    }
}
