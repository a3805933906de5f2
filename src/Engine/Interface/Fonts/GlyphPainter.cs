namespace Ferrowind.Engine.Interface;

/// Fills outlines: each pixel gets the exact part of it that lies inside.
internal sealed class GlyphPainter(int width, int height)
{
    const float Flatness = 0.1f; // pixels between a curve and the lines that stand for it

    // What each piece of an edge adds to its own pixel and to all that follow in the row
    readonly float[] changes = new float[(width + 1) * height + 1];

    /// Origin: where the pen stands, in pixels from the top left corner.
    public void Add(Outline outline, float scale, Vector2 origin)
    {
        int first = 0;
        foreach (int end in outline.Ends)
        {
            AddCurve(outline.Points.AsSpan(first, end - first), p => new(origin.X + p.X * scale, origin.Y - p.Y * scale));
            first = end;
        }
    }

    /// 0 to 1 for each pixel.
    public float[] Finish()
    {
        var covered = new float[width * height];
        for (int y = 0; y < height; y++)
        {
            float sum = 0;
            for (int x = 0; x < width; x++)
            {
                sum += changes[y * (width + 1) + x];
                covered[y * width + x] = Math.Min(1, Math.Abs(sum));
            }
        }
        return covered;
    }

    void AddCurve(ReadOnlySpan<Outline.Point> points, Func<Vector2, Vector2> place)
    {
        if (points.Length < 2) return;
        var last = points[^1];
        var from = place(last.IsOnCurve ? last.Place : points[0].IsOnCurve ? points[0].Place : (last.Place + points[0].Place) / 2);
        Vector2? bend = null;
        foreach (var point in points)
        {
            var to = place(point.Place);
            if (point.IsOnCurve)
            {
                AddBend(from, bend, to);
                (from, bend) = (to, null);
                continue;
            }
            if (bend is { } before) // between two bending points lies one on the curve
            {
                AddBend(from, before, (before + to) / 2);
                from = (before + to) / 2;
            }
            bend = to;
        }
        if (bend is { } open) AddBend(from, open, place(points[0].IsOnCurve ? points[0].Place : (last.Place + points[0].Place) / 2));
    }

    void AddBend(Vector2 from, Vector2? bend, Vector2 to)
    {
        if (bend is not { } middle)
        {
            AddLine(from, to);
            return;
        }
        int pieces = 1 + (int)MathF.Sqrt((from - 2 * middle + to).Length() / (4 * Flatness));
        var last = from;
        for (int i = 1; i <= pieces; i++)
        {
            float t = (float)i / pieces;
            var next = Vector2.Lerp(Vector2.Lerp(from, middle, t), Vector2.Lerp(middle, to, t), t);
            AddLine(last, next);
            last = next;
        }
    }

    /// Cuts the line at the borders of the pixels.
    void AddLine(Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y) return;
        float direction = from.Y < to.Y ? 1 : -1;
        if (direction < 0) (from, to) = (to, from);
        float slope = (to.X - from.X) / (to.Y - from.Y);
        for (float y = Math.Max(0, from.Y), end = Math.Min(height, to.Y); y < end;)
        {
            int row = (int)y;
            float rowEnd = Math.Min(row + 1, end), x = from.X + (y - from.Y) * slope, lastX = from.X + (rowEnd - from.Y) * slope;
            AddInRow(row, x, lastX, (rowEnd - y) * direction);
            y = rowEnd;
        }
    }

    void AddInRow(int row, float from, float to, float rise)
    {
        if (from > to) (from, to) = (to, from);
        from = Math.Clamp(from, 0, width);
        to = Math.Clamp(to, from, width);
        float whole = to - from;
        do
        {
            int column = (int)from;
            float next = Math.Min(column + 1, to), part = whole > 0 ? rise * (next - from) / whole : rise;
            float outside = (from + next) / 2 - column;
            int at = row * (width + 1) + column;
            changes[at] += part * (1 - outside);
            changes[at + 1] += part * outside;
            from = next;
        }
        while (from < to);
    }
}
