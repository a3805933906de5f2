using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class SceneryTests
{
    static readonly Material stone = new() { Name = "stone" }, wood = new() { Name = "wood" };

    static MeshRenderer Place(Transform root, Vector3 min, Vector3 max, Material material) =>
        new SceneObject("piece", root).Add<MeshRenderer>(r => (r.Mesh, r.SharedMaterials) = (Shape.Box(min, max), [material]));

    [Fact]
    public void Pieces_are_merged_by_material_and_place_and_can_still_be_hidden()
    {
        MeshRenderer? hidden = null;
        Scenery? scenery = null;
        using var world = Play.Scene(scene =>
        {
            var root = scene.Add("Arena");
            Place(root.Transform, new(1), new(2), stone);
            hidden = Place(root.Transform, new(3), new(4), stone);
            Place(root.Transform, new(5), new(6), stone);
            Place(root.Transform, new(1), new(2), wood);
            Place(root.Transform, new(101, 0, 0), new(102, 1, 1), wood);
            scenery = root.Add<Scenery>();
        });
        Assert.Equal([36 * 3, 36, 36], scenery!.Batches.Select(batch => batch.Triangles.Count));
        Assert.Equal([(0, 108)], scenery.Batches[0].Shown());
        hidden!.Enabled = false;
        Assert.Equal([(0, 36), (72, 36)], scenery.Batches[0].Shown());
    }

    [Fact]
    public void What_walls_hide_is_known_for_each_place()
    {
        Scenery? scenery = null;
        using var world = Play.Scene(scene =>
        {
            // Two rooms in a row; a wall with a door stands between the first and the middle, a whole one before the last.
            var root = scene.Add("Arena");
            Place(root.Transform, new(0, -1, 0), new(15, 0, 10), stone);
            Place(root.Transform, new(25, -1, 0), new(35, 0, 10), stone);
            Place(root.Transform, new(45, -1, 0), new(55, 0, 10), stone);
            Place(root.Transform, new(-1, -2, -1), new(56, -1.5f, 11), wood);
            Place(root.Transform, new(-1, 9, -1), new(56, 10, 11), wood);
            Place(root.Transform, new(-1, -2, -1), new(56, 10, 0), wood);
            Place(root.Transform, new(-1, -2, 10), new(56, 10, 11), wood);
            Place(root.Transform, new(18, -2, 0), new(19, 10, 4), wood);
            Place(root.Transform, new(40.5f, -2, 0), new(41.5f, 10, 10), wood);
            scenery = root.Add<Scenery>();
        });
        var batches = scenery!.Batches;
        var table = new SightBaker(batches).Bake();
        bool Sees(Vector3 eye, float floorAt)
        {
            int batch = Array.FindIndex(batches, b => b.Material == stone && b.Box.Min.X <= floorAt && b.Box.Max.X >= floorAt);
            var seen = table.SeenFrom(eye, batches.Length);
            return seen.IsEmpty || (seen[batch / 8] >> batch % 8 & 1) != 0;
        }
        Assert.True(Sees(new(7, 3, 5), 7));
        Assert.True(Sees(new(7, 3, 5), 30));
        Assert.False(Sees(new(7, 3, 5), 50));
        Assert.True(Sees(new(50, 3, 5), 50));
        Assert.False(Sees(new(50, 3, 5), 7));
        Assert.True(Sees(new(7, 100, 5), 50), "Nobody has looked from there, so all may be seen");
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(5.00001f, true)] // another computer's rounding
    [InlineData(5.5f, false)]
    public void What_was_seen_counts_until_a_wall_moves(float wallAt, bool counts)
    {
        Assert.Equal(counts, SightTable.Of(Wall(5)).Fits(Wall(wallAt)));

        static SceneryBatch[] Wall(float at)
        {
            Scenery? scenery = null;
            using var world = Play.Scene(scene =>
            {
                var root = scene.Add("Arena");
                Place(root.Transform, new(at, 0, 0), new(at + 1, 9, 9), stone);
                scenery = root.Add<Scenery>();
            });
            return scenery!.Batches;
        }
    }
}
