/*
 * Checks how a GLB model becomes templates, meshes, clips, materials and records. The constructor
 * writes the sample model and the picture of its cloth before it opens the world, and the tests
 * compare what the store returns with the values in SampleModel. Expected positions have X negated
 * and are multiplied by the metre passed to Model. Some tests open a second world on the same
 * folder to see what worlds share.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests.Assets;

public sealed class ModelTests : IDisposable
{
    const string Figure = "models/figure";

    readonly ContentFolder content = new();
    readonly World world;

    public ModelTests()
    {
        content.Write(Figure + ".glb", SampleModel.ToBytes());
        content.WritePicture("textures/cloth.png");
        world = content.Open();
    }

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    [Theory]
    [InlineData(2)]
    [InlineData(2 / 1.8f)]
    public void A_model_is_mirrored_and_scaled_once(float metre)
    {
        var skin = world.Assets.Model(Figure, metre)!.GetBelow<SkinnedMeshRenderer>(hidden: true)!;
        var (hand, arm) = (skin.Bones[0], skin.Bones[1]);
        Assert.Equal(("hand", "arm", "figure"), (hand.Name, arm.Name, arm.Parent!.Name));
        Assert.Same(arm, skin.RootBone);

        var turn = SampleModel.HandTurn;
        // With a metre of 2 the arm stands at (-2, 4, 6). Its scale stays 1, so the metre is in
        // the positions and cannot act a second time on the hand below it.
        Near(new Vector3(-1, 2, 3) * metre, arm.LocalPosition);
        Near(Vector3.One, arm.LocalScale);
        // Mirroring along X keeps the X and W of a quaternion and negates Y and Z.
        Assert.Equal(new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W), hand.LocalRotation);

        // A vertex that its bone moves from the bind pose into the same pose stays where it was.
        for (int i = 0; i < SampleModel.Corners.Length; i++)
        {
            var corner = SampleModel.Corners[i];
            Near(new Vector3(-corner.X, corner.Y, corner.Z) * metre, skin.Mesh!.Vertices[i]);
            Near(skin.Mesh.Vertices[i], Vector3.Transform(skin.Mesh.Vertices[i], skin.Mesh.BindPoses[0] * hand.WorldMatrix));
        }
    }

    [Fact]
    public void Triangles_are_turned_so_that_they_face_outwards()
    {
        var mesh = world.Assets.Load<Mesh>(Figure + "/skin")!;
        // Mirroring a triangle without changing the order of its corners would make its normal
        // point inwards. The expected normal is that of the source corners with X negated, which
        // comes out only if the order was turned as well.
        var before = Vector3.Cross(SampleModel.Corners[1] - SampleModel.Corners[0], SampleModel.Corners[2] - SampleModel.Corners[0]);
        mesh.ComputeNormals();
        Near(Vector3.Normalize(before with { X = -before.X }), mesh.Normals[0]);
    }

    [Fact]
    public void Clips_move_named_objects_in_the_units_of_the_first_template()
    {
        // The metre of the first call, 4, holds for the clip although the second template uses 2:
        // the last position is (-8, 12, 16).
        world.Assets.Model(Figure, metre: 4);
        world.Assets.Model(Figure, metre: 2);
        var wave = world.Assets.Load<Clip>(Figure + "/wave")!;
        Assert.Equal((0.5f, 16, false), (wave.Length, wave.Frames, wave.Loops));

        var arm = Assert.Single(wave.Tracks, track => track.Target == "arm");
        Near(new Vector3(-2, 3, 4) * 4, arm.Positions[^1]);
        // 16 frames have 15 steps between them, so the middle of the clip lies between frames 7
        // and 8.
        Near(new Vector3(-1.5f, 2.5f, 3.5f) * 4, Vector3.Lerp(arm.Positions[7], arm.Positions[8], 0.5f));
        Assert.Empty(arm.Rotations);
        Assert.Single(wave.Tracks, track => track.Target == "hand" && track.Rotations.Length == 1);
    }

    [Fact]
    public void Materials_come_by_name_from_the_game_or_from_their_picture()
    {
        Assert.Equal("cloth", MaterialOf(Figure).Texture!.Name);

        // Here the material comes from the provider, even though textures/cloth.png exists.
        using var other = content.Open(w => w.Assets.Provide("textures/", path => new Material { Name = "made for " + path }));
        Assert.Equal("made for textures/cloth", other.Assets.Model(Figure)!.GetBelow<Renderer>(hidden: true)!.SharedMaterials[0].Name);
    }

    [Fact]
    public void The_roots_extras_are_a_record() => Assert.Equal(new Light(new(1, 0.5f, 0), new(1, 2, 3)), world.Assets.Load<Light>(Figure));

    [Fact]
    public void Worlds_share_what_was_read()
    {
        using var other = content.Open();
        var (first, second) = (world.Assets.Load<Mesh>(Figure + "/skin")!, other.Assets.Load<Mesh>(Figure + "/skin")!);
        // Both meshes hold the same array, so unloading one must let go of it without touching the
        // other; the next load fills the first again.
        Assert.Same(first.Vertices, second.Vertices);

        world.Assets.Unload(first);
        Assert.Empty(first.Vertices);
        Assert.NotEmpty(second.Vertices);
        Assert.NotEmpty(world.Assets.Load<Mesh>(Figure + "/skin")!.Vertices);
    }

    [Fact]
    public void Worlds_on_several_threads_read_a_file_together()
    {
        // Written under a name that no world has opened yet, so the first reading happens inside
        // the parallel loop.
        content.Write("models/crowd.glb", SampleModel.ToBytes());
        Parallel.For(0, 8, _ =>
        {
            using var each = content.Open();
            Assert.NotNull(each.Assets.Model("models/crowd"));
        });
    }

    Material MaterialOf(string path) => world.Assets.Model(path)!.GetBelow<Renderer>(hidden: true)!.SharedMaterials[0];

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{expected} expected, not {actual}");

    sealed record Light(Colour sun, Vector3 from);
}
