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
}
