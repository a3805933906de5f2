using System.Runtime.InteropServices;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Engine.Rendering;

/// Finds out which batches can be seen from each cell of a scenery's space, by looking around from many places in it. Takes
/// minutes of all processors: for work done ahead.
internal sealed class SightBaker
{
    const int Eyes = 80, Tries = 200, Looks = 3000, SecondLooks = 6, Ways = 512, PointsOnBatch = 48;
    // What shows from one place only is a sliver. The dearer it is, the more places have to see it.
    const int Witnesses = 2, CornersPerWitness = 600;
    const int Sides = 8, MostSides = 6;
    const float FarAway = 1000, AlmostThere = 0.998f, Steep = 0.2f;
    const float Beyond = 0.1f;   // of a cell's size: so nothing appears late at the border of two
    const float HighestEye = 26; // above the lowest ground; from farther up one sees all anyway

    /// A cell and what can be seen from it.
    sealed class Post
    {
        public Vector3[] Eyes = [];
        public readonly int[] Met = new int[Ways]; // what lay in each direction: from the next eye it's often the same wall
        public readonly Dictionary<int, Vector3> Seen = []; // a point on each batch that shows
        public readonly List<int> News = [];
    }

    static readonly Vector3[] upwards = [new(0.1f, 1, 0.05f), new(-0.12f, 1, 0.1f), new(0.03f, 1, -0.15f)];
    static readonly Vector3[] sideways =
        [.. Enumerable.Range(0, Sides).Select(i => MathF.SinCos((i + 0.1f) * MathF.Tau / Sides)).Select(at => new Vector3(at.Sin, 0.03f, at.Cos))];

    readonly SceneryBatch[] batches;
    readonly Vector3[] corners;           // of all that hides others
    readonly TriangleTree walls, insides; // a ray meets the outside of things in the first, their inside in the second
    readonly int[] owners;                // the batch of each triangle of the walls
    readonly Vector3[][] points;
    readonly SightTable table;

    public SightBaker(SceneryBatch[] batches)
    {
        this.batches = batches;
        var opaque = Enumerable.Range(0, batches.Length).Where(i => !batches[i].Material.IsClear && batches[i].Material.Cutoff == 0).ToArray();
        corners = [.. opaque.SelectMany(i => Corners(batches[i]))];
        owners = [.. opaque.SelectMany(i => Enumerable.Repeat(i, batches[i].Triangles.Count / 3))];
        walls = new(corners);
        insides = new(corners.Chunk(3).SelectMany(t => (Vector3[])[t[0], t[2], t[1]]).ToArray());
        var random = new RandomSource(1);
        points = [.. batches.Select(batch => PointsOn(batch, random))];

        var space = Bounds.Empty;
        foreach (var batch in batches)
            if (!batch.IsBackdrop) space = space.With(batch.Box);
        var cells = space.Size with { Y = MathF.Min(space.Size.Y, HighestEye) } / SightTable.CellSize;
        table = SightTable.Of(batches);
        table.Corner = space.Min;
        (table.Columns, table.Floors, table.Rows) = ((int)MathF.Ceiling(cells.X), (int)MathF.Ceiling(cells.Y), (int)MathF.Ceiling(cells.Z));
    }

    public SightTable Bake()
    {
        var posts = new Post[table.Columns * table.Rows * table.Floors];
        Parallel.For(0, posts.Length, cell => posts[cell] = LookFrom(cell));
        while (posts.Any(post => post.News.Count > 0)) Spread(posts);
        Store([.. posts.Select((_, cell) => SeenFrom(cell, posts))]);
        return table;
    }

    static IEnumerable<Vector3> Corners(SceneryBatch batch) => batch.Triangles.Select(vertex => batch.Vertices[vertex].Position);

    /// Spread over the surface: large triangles get more of them.
    static Vector3[] PointsOn(SceneryBatch batch, RandomSource random)
    {
        var corners = Corners(batch).ToArray();
        var areas = new float[corners.Length / 3];
        float sum = 0;
        for (int i = 0; i < areas.Length; i++)
            areas[i] = sum += Vector3.Cross(corners[i * 3 + 1] - corners[i * 3], corners[i * 3 + 2] - corners[i * 3]).Length();
        return [.. Enumerable.Range(0, PointsOnBatch).Select(_ =>
        {
            int found = Array.BinarySearch(areas, random.Range(0f, sum));
            int triangle = Math.Min(found < 0 ? ~found : found, areas.Length - 1) * 3;
            float a = random.Range(0f, 1f), b = random.Range(0f, 1f);
            if (a + b > 1) (a, b) = (1 - a, 1 - b);
            return corners[triangle] + (corners[triangle + 1] - corners[triangle]) * a + (corners[triangle + 2] - corners[triangle]) * b;
        })];
    }

    Post LookFrom(int cell)
    {
        var random = new RandomSource(cell);
        var corner = table.Corner
            + new Vector3(cell % table.Columns, cell / table.Columns / table.Rows, cell / table.Columns % table.Rows) * SightTable.CellSize;
        var post = new Post();
        Array.Fill(post.Met, -1);
        post.Eyes = [.. Enumerable.Range(0, Tries)
            .Select(_ => corner + new Vector3(Anywhere(), Anywhere(), Anywhere()) * SightTable.CellSize)
            .Where(eye => !IsInWall(eye)).Take(Eyes)];
        if (post.Eyes.Length == 0) return post;

        for (int i = 0; i < Looks; i++)
        {
            var (eye, way) = (post.Eyes[i % post.Eyes.Length], Direction(random));
            if (walls.Meet(eye, way, FarAway, ref post.Met[WayOf(way)]) is >= 0 and var triangle) post.Seen.TryAdd(owners[triangle], PointOn(triangle, eye, way));
        }
        for (int batch = 0; batch < batches.Length; batch++)
        {
            if (post.Seen.ContainsKey(batch)) continue;
            if (batches[batch].IsBackdrop) post.Seen.Add(batch, points[batch][0]);
            else LookFor(batch, post, random);
        }
        post.News.AddRange(post.Seen.Keys);
        return post;

        float Anywhere() => random.Range(-Beyond, 1 + Beyond);
    }

    /// Where a ray meets a wall.
    Vector3 PointOn(int triangle, Vector3 eye, Vector3 way)
    {
        var corner = corners[triangle * 3];
        var normal = Vector3.Cross(corners[triangle * 3 + 1] - corner, corners[triangle * 3 + 2] - corner);
        return eye + way * (Vector3.Dot(normal, corner - eye) / Vector3.Dot(normal, way));
    }

    /// Mostly level: there is more to see.
    static Vector3 Direction(RandomSource random)
    {
        var (x, z) = MathF.SinCos(random.Range(0, MathF.Tau));
        float up = random.Range(-1f, 1f);
        return new(x, up * MathF.Abs(up) * 2, z);
    }

    /// The number of a part of the compass, and whether it is above or below.
    static int WayOf(Vector3 way)
    {
        float x = way.X, z = way.Z, round = MathF.Abs(x) + MathF.Abs(z) + 1e-9f;
        float turn = z >= 0 ? 1 - x / round : 3 + x / round; // 0 to 4 once around, without the price of an angle
        int height = way.Y > round * Steep ? 3 : way.Y > 0 ? 2 : way.Y > -round * Steep ? 1 : 0;
        return Math.Min((int)(turn * Ways / 16), Ways / 4 - 1) * 4 + height;
    }

    /// From within a wall, and from below the ground, one meets an inside first. Only above may it be a ceiling that reaches into the wall.
    bool IsInWall(Vector3 eye) => Array.TrueForAll(upwards, way => MeetsInside(eye, way)) || sideways.Count(way => MeetsInside(eye, way)) >= MostSides;

    bool MeetsInside(Vector3 eye, Vector3 way) => insides.Ray(eye, way, FarAway, out float inside, out _) && !walls.Ray(eye, way, inside, out _, out _);

    /// A second look for what is small or far away.
    void LookFor(int batch, Post post, RandomSource random)
    {
        for (int i = 0; i < SecondLooks; i++)
        {
            var point = points[batch][random.Range(0, PointsOnBatch)];
            if (!Sees(post, post.Eyes[random.Range(0, post.Eyes.Length)], point)) continue;
            post.Seen.Add(batch, point);
            return;
        }
    }

    bool Sees(Post post, Vector3 eye, Vector3 point) => !walls.IsBlocked(eye, point - eye, AlmostThere, ref post.Met[WayOf(point - eye)]);

    bool IsWorthIt(Post post, int batch, Vector3 point) =>
        post.Eyes.Count(eye => Sees(post, eye, point)) >= Witnesses + batches[batch].Triangles.Count / CornersPerWitness;

    /// What shows from one cell shows from others in the same direction, too, though it may be but a gable above a wall, or a strip beside
    /// a door. So each looks at what its neighbours have just found.
    void Spread(Post[] posts)
    {
        var found = new List<(int Batch, Vector3 Point)>[posts.Length];
        Parallel.For(0, posts.Length, cell =>
        {
            var post = posts[cell];
            found[cell] = [];
            foreach (int neighbour in Neighbours(cell))
            {
                foreach (int batch in posts[neighbour].News)
                {
                    var point = posts[neighbour].Seen[batch];
                    if (!post.Seen.ContainsKey(batch) && IsWorthIt(post, batch, point)) found[cell].Add((batch, point));
                }
            }
        });
        for (int cell = 0; cell < posts.Length; cell++)
        {
            posts[cell].News.Clear();
            foreach (var (batch, point) in found[cell])
                if (posts[cell].Seen.TryAdd(batch, point)) posts[cell].News.Add(batch);
        }
    }

    /// A bit for each batch. From within a wall one sees what shows beside it.
    byte[] SeenFrom(int cell, Post[] posts)
    {
        byte[] bits = new byte[SightTable.BytesFor(batches.Length)];
        var seen = posts[cell].Eyes.Length > 0 ? posts[cell].Seen.Keys : Neighbours(cell).SelectMany(neighbour => posts[neighbour].Seen.Keys);
        foreach (int batch in seen) bits[batch / 8] |= (byte)(1 << batch % 8);
        return bits;
    }

    void Store(byte[][] seen)
    {
        var numbers = new Dictionary<string, ushort>();
        var sets = new List<byte>();
        var cells = new ushort[seen.Length];
        for (int cell = 0; cell < seen.Length; cell++)
        {
            string key = Convert.ToHexString(seen[cell]);
            if (!numbers.TryGetValue(key, out cells[cell]))
            {
                numbers[key] = cells[cell] = (ushort)numbers.Count;
                sets.AddRange(seen[cell]);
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
