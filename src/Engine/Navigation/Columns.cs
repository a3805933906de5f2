namespace Ferrowind.Engine.Navigation;

/// What is solid, in columns over a grid seen from above: each lists the heights between which something is.
internal sealed class Columns
{
    const float Pebble = 0.5f; // no higher than this, something steep on a floor is stepped over
    const float Touching = 0.1f; // what lies closer above each other is one piece
    const float Inwards = 0.002f; // a face between two cells belongs to the one that it closes
    const int MostCorners = 12;

    struct Link
    {
        public Span Span;
        public int Next;
    }

    readonly Vector3 corner;
    readonly float flattest;
    readonly int[] first;
    readonly List<Link> links = [];

    // the part of the grid under the shape that is being added
    int left, near, width, count;
    Span[] cover = [];

    /// Flattest: the least upward part of the normal of a floor.
    public Columns(Bounds area, float cell, float flattest)
    {
        (corner, Cell, this.flattest) = (area.Min, cell, flattest);
        Width = Math.Max(1, (int)MathF.Ceiling(area.Size.X / cell));
        Depth = Math.Max(1, (int)MathF.Ceiling(area.Size.Z / cell));
        first = new int[Width * Depth];
        Array.Fill(first, -1);
    }

    public float Cell { get; }
    public int Width { get; }
    public int Depth { get; }

    /// Triangles, three corners each. A closed convex shape is filled, all else is thin surfaces.
    public void Add(ReadOnlySpan<Vector3> corners, bool isFilled)
    {
        int size = isFilled ? corners.Length : 3;
        for (int i = 0; i < corners.Length; i += size) AddShape(corners.Slice(i, size));
    }

    /// The solid pieces of a column from below upwards.
    public void Read(int column, List<Span> into)
    {
        into.Clear();
        for (int i = first[column]; i >= 0; i = links[i].Next) into.Add(links[i].Span);
        into.Sort(static (a, b) => a.Bottom.CompareTo(b.Bottom));
        int kept = 0;
        for (int i = 1; i < into.Count; i++)
        {
            if (into[i].Bottom <= into[kept].Top + Touching) into[kept] = into[kept].With(into[i]);
            else into[++kept] = into[i];
        }
        if (into.Count > 0) into.RemoveRange(kept + 1, into.Count - kept - 1);
    }

    void AddShape(ReadOnlySpan<Vector3> corners)
    {
        var around = Bounds.Empty;
        foreach (var point in corners) around = around.With(point - corner);
        left = Math.Max(0, (int)MathF.Floor(around.Min.X / Cell));
        near = Math.Max(0, (int)MathF.Floor(around.Min.Z / Cell));
        width = Math.Min(Width - 1, (int)MathF.Floor(around.Max.X / Cell)) - left + 1;
        int depth = Math.Min(Depth - 1, (int)MathF.Floor(around.Max.Z / Cell)) - near + 1;
        if (width <= 0 || depth <= 0) return;

        count = width * depth;
        if (cover.Length < count) cover = new Span[count];
        Array.Fill(cover, Span.Nothing, 0, count);
        for (int i = 0; i < corners.Length; i += 3) Cover(corners.Slice(i, 3));
        for (int i = 0; i < count; i++)
        {
            if (cover[i].IsNothing) continue;
            ref int head = ref first[(near + i / width) * Width + left + i % width];
            links.Add(new() { Span = cover[i], Next = head });
            head = links.Count - 1;
        }
    }

    /// Cuts a triangle into rows and the rows into cells, and notes how low and high it is in each.
    void Cover(ReadOnlySpan<Vector3> triangle)
    {
        var normal = Vector3.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0]);
        bool isFloor = normal.Y > flattest * normal.Length();
        Span<Vector3> rest = stackalloc Vector3[MostCorners], row = stackalloc Vector3[MostCorners], piece = stackalloc Vector3[MostCorners];
        var inwards = normal == Vector3.Zero ? default : Vector3.Normalize(normal) * Inwards;
        for (int i = 0; i < 3; i++) rest[i] = triangle[i] - corner - inwards with { Y = 0 };
        int restCount = Cut(rest, 3, 2, near * Cell, row, out _);
        for (int z = 0; z < count / width && restCount > 2; z++)
        {
            restCount = Cut(rest, restCount, 2, (near + z + 1) * Cell, row, out int rowCount);
            rowCount = Cut(row, rowCount, 0, left * Cell, piece, out _);
            for (int x = 0; x < width && rowCount > 2; x++)
            {
                rowCount = Cut(row, rowCount, 0, (left + x + 1) * Cell, piece, out int pieceCount);
                if (pieceCount < 3) continue;
                float bottom = float.MaxValue, top = float.MinValue;
                foreach (var point in piece[..pieceCount]) (bottom, top) = (MathF.Min(bottom, point.Y), MathF.Max(top, point.Y));
                ref var cell = ref cover[z * width + x];
                cell = cell.With(new(bottom + corner.Y, top + corner.Y, isFloor ? top + corner.Y : float.MinValue));
            }
        }
    }

    /// Takes from a polygon what lies before a line across an axis. The answer is the number of corners that are left of it.
    static int Cut(Span<Vector3> polygon, int count, int axis, float at, Span<Vector3> before, out int beforeCount)
    {
        Span<Vector3> beyond = stackalloc Vector3[MostCorners];
        int beyondCount = 0;
        beforeCount = 0;
        for (int i = 0, previous = count - 1; i < count && Math.Max(beforeCount, beyondCount) < MostCorners - 1; previous = i++)
        {
            float here = polygon[i][axis] - at, there = polygon[previous][axis] - at;
            if (here < 0 != there < 0)
            {
                var crossing = Vector3.Lerp(polygon[previous], polygon[i], there / (there - here));
                before[beforeCount++] = beyond[beyondCount++] = crossing;
            }
            if (here <= 0) before[beforeCount++] = polygon[i];
            if (here >= 0) beyond[beyondCount++] = polygon[i];
        }
        beyond[..beyondCount].CopyTo(polygon);
        return beyondCount;
    }

    /// A solid piece of a column, and the height of the highest floor in it.
    public readonly record struct Span(float Bottom, float Top, float Floor)
    {
        public static readonly Span Nothing = new(float.MaxValue, float.MinValue, float.MinValue);

        public bool IsNothing => Top == float.MinValue;

        /// One may stand on top.
        public bool IsFloor => Top - Floor <= Pebble;

        public Span With(Span other) => new(MathF.Min(Bottom, other.Bottom), MathF.Max(Top, other.Top), MathF.Max(Floor, other.Floor));
    }
}
