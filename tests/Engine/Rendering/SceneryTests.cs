using Ferrowind.Engine.Assets;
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
    public void A_ray_meets_what_hides_things_from_view()
    {
        Material glass = new() { Transparent = true };
        var sheet = new Mesh { Vertices = [new(0, 0, 9), new(9, 0, 9), new(0, 9, 9)], Parts = [[0, 1, 2]] };
        sheet.ComputeNormals();
        MeshRenderer? roof = null;
        Scenery? scenery = null;
        using var world = Play.Scene(scene =>
        {
            var root = scene.Add("Arena");
            Place(root.Transform, new(0, 0, 2), new(5, 5, 2.1f), glass);
            Place(root.Transform, new(0.9f, 0, 3), new(1.1f, 5, 3.2f), stone); // a rope
            roof = Place(root.Transform, new(0, 0, 5), new(5, 5, 6), stone);
            new SceneObject("sheet", root.Transform).Add<MeshRenderer>(r => (r.Mesh, r.SharedMaterials) = (sheet, [wood]));
            scenery = root.Add<Scenery>();
        });
        Assert.Equal(5, ToScreen(new(1, 1, 0), Vector3.UnitZ));
        roof!.Enabled = false;
        Assert.Equal(9, ToScreen(new(1, 1, 0), Vector3.UnitZ));
        Assert.Equal(11, ToScreen(new(1, 1, 20), -Vector3.UnitZ)); // and from its other side
        Assert.Null(ToScreen(new(1, 1, 0), -Vector3.UnitZ));

        float? ToScreen(Vector3 from, Vector3 way) => scenery!.CastRay(from, way, 50, out float distance, out _) ? distance : null;
    }

    [Theory]
    [InlineData("eye", 9, false, false, true)]
    [InlineData("eye behind the walls", 1, false, false, false)]
    [InlineData("scope", 9, false, true, true)]
    [InlineData("view from above", 9, true, false, true)]
    [InlineData("map", 9, true, true, false)]
    public void All_who_look_over_the_walls_see_the_land_but_the_map_does_not(string who, float height, bool isFromAbove, bool isPicture, bool seesLand)
    {
        Scenery? scenery = null;
        Camera? camera = null;
        using var world = Play.Scene(scene =>
        {
            scenery = scene.Add("Arena").Add<Scenery>(s => s.LandSeenFrom = 5);
            var eye = scene.Add(who);
            eye.Transform.Position = new(0, height, 0);
            camera = eye.Add<Camera>(c => (c.Orthographic, c.Target) = (isFromAbove, isPicture ? new(8, 8) : null));
        });
        Assert.Equal(seesLand, scenery!.ShowsLandTo(camera!));
    }
}
