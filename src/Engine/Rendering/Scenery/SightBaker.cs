using System.Runtime.InteropServices;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Engine.Rendering;

/// Looks from every cell of a scenery's space at every batch. Takes minutes of all processors: for work done ahead.
internal sealed class SightBaker
{
    const int Eyes = 14, Tries = 40, PointsOnBatch = 48;
    const float FarAway = 1000;
    const float AlmostThere = 0.998f;
    static readonly Vector3[] directions = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    readonly SceneryBatch[] batches;
    readonly TriangleTree walls, insides; // a ray meets the outside of things in the first, their inside in the second
    readonly Vector3[][] points;
    readonly SightTable table;

    public SightBaker(SceneryBatch[] batches)
    {
        this.batches = batches;
        var corners = batches.Where(batch => !batch.Material.IsClear && batch.Material.Cutoff == 0).SelectMany(Corners).ToArray();
        walls = new(corners);
        insides = new(corners.Chunk(3).SelectMany(t => (Vector3[])[t[0], t[2], t[1]]).ToArray());
        var random = new RandomSource(1);
        points = [.. batches.Select(batch => PointsOn(batch, random))];

        var space = Bounds.Empty;
        foreach (var batch in batches)
            if (!batch.IsBackdrop) space = space.With(batch.Box);
        var cells = space.Size / SightTable.CellSize;
        table = new()
        {
            Scenery = SightTable.Fingerprint(batches), Corner = space.Min,
            Columns = (int)MathF.Ceiling(cells.X), Floors = (int)MathF.Ceiling(cells.Y), Rows = (int)MathF.Ceiling(cells.Z),
        };
    }

    public SightTable Bake()
    {
        var seen = new byte[table.Columns * table.Rows * table.Floors][];
        Parallel.For(0, seen.Length, cell => seen[cell] = LookFrom(cell));
        Store(seen);
        return table;
    }

    static IEnumerable<Vector3> Corners(SceneryBatch batch) => batch.Triangles.Select(vertex => batch.Vertices[vertex].Position);

    /// Spread over the surface: large triangles get more of them.
    static Vector3[] PointsOn(SceneryBatch batch, RandomSource random)
    {
        var corners = Corners(batch).ToArray();
        var areas = new float[corners.Length / 3];
        float sum = 0;
        for (int i = 0; i < areas.Length; i++) areas[i] = sum += Vector3.Cross(corners[i * 3 + 1] - corners[i * 3], corners[i * 3 + 2] - corners[i * 3]).Length();
        return [.. Enumerable.Range(0, PointsOnBatch).Select(_ =>
        {
            int found = Array.BinarySearch(areas, random.Range(0f, sum));
            int triangle = Math.Min(found < 0 ? ~found : found, areas.Length - 1) * 3;
            float a = random.Range(0f, 1f), b = random.Range(0f, 1f);
            if (a + b > 1) (a, b) = (1 - a, 1 - b);
            return corners[triangle] + (corners[triangle + 1] - corners[triangle]) * a + (corners[triangle + 2] - corners[triangle]) * b;
        })];
    }

    byte[] LookFrom(int cell)
    {
        var random = new RandomSource(cell);
        var corner = table.Corner + new Vector3(cell % table.Columns, cell / table.Columns / table.Rows, cell / table.Columns % table.Rows) * SightTable.CellSize;
        var eyes = Enumerable.Range(0, Tries)
            .Select(_ => corner + new Vector3(random.Range(0f, 1f), random.Range(0f, 1f), random.Range(0f, 1f)) * SightTable.CellSize)
            .Where(eye => !IsInWall(eye)).Take(Eyes).ToArray();

        byte[] bits = new byte[SightTable.BytesFor(batches.Length)];
        for (int batch = 0; batch < batches.Length; batch++)
            if (batches[batch].IsBackdrop || IsSeen(eyes, batch)) bits[batch / 8] |= (byte)(1 << batch % 8);
        return bits;
    }

    /// From within a wall one meets its inside first, most ways: other walls may stand in this one.
    bool IsInWall(Vector3 eye)
    {
        int inner = 0;
        foreach (var way in directions)
            if (insides.Ray(eye, way, FarAway, out float inside, out _) && !walls.Ray(eye, way, inside, out _, out _)) inner++;
        return inner >= directions.Length / 2;
    }

    bool IsSeen(Vector3[] eyes, int batch)
    {
        foreach (var point in points[batch])
            foreach (var eye in eyes)
                if (!walls.Ray(eye, point - eye, AlmostThere, out _, out _)) return true;
        return false;
    }

    /// What a neighbour sees counts, too: so nothing appears late at the border of two cells.
    void Store(byte[][] seen)
    {
        var numbers = new Dictionary<string, ushort>();
        var sets = new List<byte>();
        var cells = new ushort[seen.Length];
        for (int cell = 0; cell < seen.Length; cell++)
        {
            byte[] joined = [.. seen[cell]];
            foreach (int neighbour in Neighbours(cell))
                for (int i = 0; i < joined.Length; i++) joined[i] |= seen[neighbour][i];
            string key = Convert.ToHexString(joined);
            if (!numbers.TryGetValue(key, out cells[cell]))
            {
                numbers[key] = cells[cell] = (ushort)numbers.Count;
                sets.AddRange(joined);
            }
        }
        table.Cells = SightTable.Pack(MemoryMarshal.AsBytes<ushort>(cells));
        table.Sets = SightTable.Pack(CollectionsMarshal.AsSpan(sets));
    }

    IEnumerable<int> Neighbours(int cell)
    {
        int column = cell % table.Columns, row = cell / table.Columns % table.Rows, floor = cell / table.Columns / table.Rows;
        if (column > 0) yield return cell - 1;
        if (column < table.Columns - 1) yield return cell + 1;
        if (row > 0) yield return cell - table.Columns;
        if (row < table.Rows - 1) yield return cell + table.Columns;
        if (floor > 0) yield return cell - table.Columns * table.Rows;
        if (floor < table.Floors - 1) yield return cell + table.Columns * table.Rows;
    }
}
