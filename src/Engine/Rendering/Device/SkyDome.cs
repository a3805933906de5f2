namespace Ferrowind.Engine.Rendering.Device;

/// A ball around the eye on which the panorama hangs.
internal sealed class SkyDome
{
    const int Columns = 32, Rows = 12;
    const float LowestDegrees = -90, PanoramaLow = -22.5f, Top = 90;
    const float HighestRow = 0.99f; // the very edge would mix with the zenith

    readonly GpuMesh whole, part;

    /// As seen from the eye.
    public Vector3[] Places { get; }
    /// Two for each cell between two columns and two rows.
    public int[] Triangles { get; }

    public SkyDome()
    {
        var vertices = new List<Vertex>();
        var triangles = new List<int>();
        for (int row = 0; row <= Rows; row++)
            for (int column = 0; column <= Columns; column++) vertices.Add(At(Top + (LowestDegrees - Top) * row / Rows, (float)column / Columns));
        for (int row = 0; row < Rows; row++)
        {
            for (int column = 0; column < Columns; column++)
            {
                int a = row * (Columns + 1) + column, b = a + 1, c = a + Columns + 1, d = c + 1;
                triangles.AddRange([a, b, c, b, d, c]);
            }
        }
        Places = [.. vertices.Select(vertex => vertex.Position)];
        Triangles = [.. triangles];
        whole = new(vertices.ToArray(), Triangles);
        part = new(vertices.ToArray(), Triangles, changes: true);
    }

    public void Draw(ReadOnlySpan<int> corners)
    {
        if (corners.Length == Triangles.Length) whole.Draw(0, corners.Length);
        else if (corners.Length > 0) part.Draw(corners);
    }

    /// The panorama's middle lies behind the scene (backwards), and its columns go round to the left.
    static Vertex At(float degreesUp, float column)
    {
        var (up, away) = MathF.SinCos(float.DegreesToRadians(degreesUp));
        var (side, back) = MathF.SinCos((column - 0.5f) * MathF.Tau);
        return new() { Position = new(-side * away, up, -back * away), Uv = new(column, Math.Min((Top - degreesUp) / (Top - PanoramaLow), HighestRow)) };
    }
}
