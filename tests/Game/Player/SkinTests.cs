namespace Ferrowind.Tests;

public sealed class SkinTests
{
    /// A triangle of one colour on a bone of its own.
    static SkinnedMeshRenderer NewPart(Transform soldier, byte colour)
    {
        var part = new SceneObject("Part", soldier);
        return part.Add<SkinnedMeshRenderer>(skin => (skin.Mesh, skin.Bones, skin.SharedMaterials) = (
            new()
            {
                Vertices = [default, Vector3.UnitX, Vector3.UnitY], Uv = [new(0.5f), new(1.25f), new(-0.25f)], Parts = [[0, 1, 2]],
                Weights = [.. Enumerable.Repeat(new BoneWeights(0, 0, 0, 0, 1, 0, 0, 0), 3)], BindPoses = [Matrix4x4.Identity],
            },
            [new SceneObject($"Bone {colour}", soldier).Transform],
            [new() { Texture = new("Cloth", 16, 16, [.. Enumerable.Repeat(colour, 16 * 16 * 4)]) }]));
    }

    [Fact]
    public void Parts_of_different_cloth_and_bones_become_one()
    {
        using var world = Engine.World.Create(new() { Setup = _ => { } });
        var results = new List<SkinnedMeshRenderer>();
        var soldier = world.Ask(() => new SceneObject("Soldier"));
        world.Ask(() =>
        {
            byte[] colours = [10, 20, 30];
            foreach (byte colour in colours) NewPart(soldier.Transform, colour);
            soldier.Transform[0].Object.Active = false;
            soldier.Add<SkinnedMeshCombiner>().Combine(results.Add);
            return true;
        });
        Assert.Equal(3, soldier.GetAllBelow<SkinnedMeshRenderer>(hidden: true).Length);
        world.Run(1);

        var whole = Assert.Single(results);
        Assert.Equal([whole], soldier.GetAllBelow<SkinnedMeshRenderer>(hidden: true));
        Assert.Equal(["Bone 10", "Bone 20", "Bone 30"], whole.Bones.Select(bone => bone.Name));
        var mesh = whole.Mesh!;
        Assert.Equal([0, 0, 0, 1, 1, 1, 2, 2, 2], mesh.Weights.Select(weights => weights.A));
        Assert.Equal(Enumerable.Range(0, 9), mesh.Parts.Single());

        var atlas = whole.SharedMaterials.Single().Texture!;
        byte[] pixels = atlas.Pixels()!;
        Assert.Equal([10, 10, 10, 20, 20, 20, 30, 30, 30],
            mesh.Uv.Select(place => (int)pixels[((int)(place.Y * atlas.Height) * atlas.Width + (int)(place.X * atlas.Width)) * 4]));
        Assert.Equal([8f, 4f, 0f], mesh.Uv.Take(3).Select(place => place.X * atlas.Width % 16));
    }
}
