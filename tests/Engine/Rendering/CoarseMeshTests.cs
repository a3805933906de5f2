/*
 * Checks how detailed meshes are thinned out. Most of the tests call CoarseMesh.Of directly, on a
 * ball, on a body with a small box in its front and on a flat grid, and look at outline, winding,
 * texture coordinates and triangle counts. The last one goes through CoarseMeshes, which leaves
 * the work to a Workshop and gives back the mesh itself until a coarse one is ready.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;
using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

public sealed class CoarseMeshTests
{
    static int Triangles(Mesh mesh) => mesh.Parts.Sum(part => part.Length) / 3;

    [Fact]
    public void A_detailed_body_keeps_its_outline_with_few_triangles()
    {
        var ball = Shape.Ball(60);
        ball.BindPoses = [Matrix4x4.Identity];
        // Weights run parallel to the vertices, so the coarse mesh must come out with as many of
        // them as it has vertices.
        ball.Weights = [.. ball.Vertices.Select(_ => new BoneWeights(0, 0, 0, 0, 1, 0, 0, 0))];
        var coarse = CoarseMesh.Of(ball);
        Assert.InRange(Triangles(coarse), 500, CoarseMesh.MostTriangles);
        Assert.Equal(coarse.Vertices.Length, coarse.Weights.Length);
        Assert.All(coarse.Vertices, place => Assert.Equal(0.5f, place.Length(), 0.01f));
        // No dents: the middles of the triangles lie almost as far out as the corners.
        foreach (int[] t in coarse.Parts[0].Chunk(3))
        {
            Vector3 a = coarse.Vertices[t[0]], b = coarse.Vertices[t[1]], c = coarse.Vertices[t[2]];
            // The ball's radius is 0.5, and the middle of a flat triangle lies a little inside it;
            // less than 0.47 would be a dent.
            Assert.InRange(((a + b + c) / 3).Length(), 0.47f, 0.5f);
            // The ball is centred on the origin, so its corner a points outwards, and the
            // triangle's normal has to go the same way.
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), a) > 0, "A triangle has turned its back");
        }
    }

    [Fact]
    public void Small_things_on_a_body_keep_their_colour()
    {
        Mesh body = Shape.Ball(50), lens = Shape.Box(new(-0.06f, -0.03f, 0.49f), new(0.06f, 0.03f, 0.52f));
        // The lens follows the body in the joined arrays, so its corner numbers are shifted by
        // this many.
        int first = body.Vertices.Length;
        var both = new Mesh
        {
            Vertices = [.. body.Vertices, .. lens.Vertices],
            Normals = [.. body.Normals, .. lens.Normals],
            Uv = [.. body.Vertices.Select(_ => Vector2.Zero), .. lens.Vertices.Select(_ => Vector2.One)],
            Parts = [[.. body.Parts[0], .. lens.Parts[0].Select(corner => corner + first)]],
        };
        var coarse = CoarseMesh.Of(both);
        var bright = coarse.Parts[0].Chunk(3).Where(t => t.All(corner => coarse.Uv[corner] == Vector2.One));
        // The ball ends at z = 0.5 and only the lens reaches on to 0.52, so such a triangle
        // belongs to the front of the lens and still has its own texture coordinates.
        Assert.Contains(bright, t => t.All(corner => coarse.Vertices[corner].Z > 0.5f));
    }

    /// Fog is told at corners: a sea without them would be all fog.
    [Theory]
    [InlineData(20, false)]
    [InlineData(400, true)]
    public void Flat_scenery_keeps_its_corners_only_where_it_reaches_far(float width, bool keepsThem)
    {
        const int cells = 8;
        var batch = new SceneryBatch(new(), 0, default);
        for (int i = 0; i <= cells; i++)
            for (int j = 0; j <= cells; j++) batch.Add(new() { Position = new Vector3(i, 0, j) * width / cells, Normal = Vertex.PackNormal(Vector3.UnitY) });
        for (int i = 0; i < cells; i++)
        {
            for (int j = 0; j < cells; j++)
            {
                // A row has 9 corners: for i = 1 and j = 0, corner is 9 and next, its neighbour in
                // the following row, is 18.
                int corner = i * (cells + 1) + j, next = corner + cells + 1;
                batch.Triangles.AddRange([corner, corner + 1, next, next, corner + 1, next + 1]);
            }
        }
        // The 64 cells make 128 triangles. The wide sheet must keep them all, and the small one
        // must come out with another count.
        Assert.Equal(keepsThem, Triangles(CoarseMesh.Of(batch)) == cells * cells * 2);
    }

    /// A failure would end the program.
    [Fact]
    public void A_mesh_may_change_or_go_before_its_turn_comes()
    {
        var workshop = new Workshop();
        var coarse = new CoarseMeshes(workshop);
        using var isFree = new ManualResetEventSlim();
        // These orders hold the workers up until isFree is set, so that the meshes can change
        // while they still wait in line.
        for (int i = 0; i < Environment.ProcessorCount; i++) workshop.Order(isFree.Wait);
        Mesh flag = Shape.Ball(20), gone = Shape.Ball(20), body = Shape.Ball(20);
        foreach (var mesh in new[] { flag, gone, body }) Assert.Same(mesh, coarse.Of(mesh));
        Array.Reverse(flag.Vertices);
        flag.Changed();
        gone.Unload();
        // An order that waits at the barrier keeps its worker, so no worker can answer for two.
        // The barrier opens only when all of them and the test itself have come, and by then the
        // meshes ordered earlier are done.
        using var areDone = new Barrier(SideThread.Most + 1); // each worker comes here when its last mesh is ready
        for (int i = 0; i < SideThread.Most; i++) workshop.Order(areDone.SignalAndWait);
        isFree.Set();
        areDone.SignalAndWait();
        Assert.NotSame(body, coarse.Of(body));
        // The vertices changed after the order, so a coarse mesh made for the old ones must not be
        // given out.
        Assert.Same(flag, coarse.Of(flag));
    }
}
