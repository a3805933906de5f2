using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class SeenTests
{
    sealed class Witness : Component
    {
        public readonly List<string> Told = [];

        protected override void OnSeen() => Told.Add("seen");
        protected override void OnUnseen() => Told.Add("unseen");
    }

    [Fact]
    public void Objects_learn_once_when_they_come_into_view_and_when_they_leave_it()
    {
        SceneObject? thing = null;
        Witness? witness = null;
        using var world = Play.Scene(scene =>
        {
            scene.Add("Eye").Add<Camera>();
            thing = scene.Add("Thing");
            thing.Transform.Position = new(0, 0, 10);
            thing.Add<MeshRenderer>(r => r.Mesh = Shape.Box(new(-1), new(1)));
            witness = thing.Add<Witness>();
        });
        var renderer = thing!.Get<MeshRenderer>()!;

        void Expect(bool seen, params string[] told)
        {
            world.Run(0.1f);
            Assert.Equal(seen, renderer.IsSeen);
            Assert.Equal(told, witness!.Told);
            witness.Told.Clear();
        }
        Expect(true, "seen");
        thing.Transform.Position = new(0, 0, -10);
        Expect(false, "unseen");
        thing.Transform.Position = new(0, 0, 10);
        Expect(true, "seen");
        renderer.Enabled = false;
        Expect(false, "unseen");
        renderer.Enabled = true;
        thing.Layer = 4;
        world.Ask(() => Camera.Main!).Mask = ~(1 << 4);
        Expect(false);
        world.Ask(() => Camera.Main!).Mask = -1;
        Expect(true, "seen");
    }

    sealed class Preparing : IDisplay
    {
        public Renderer[] Prepared = [];

        public void Draw(World world) => Prepared = [.. world.Stage.Arrived];
        public bool Has(Texture picture) => true;
    }

    [Fact]
    public void New_looks_are_prepared_before_they_come_into_view()
    {
        MeshRenderer? soldier = null;
        using var world = Play.Scene(scene => soldier = scene.Add("Soldier").Add<MeshRenderer>(r => r.Mesh = Shape.Box(new(-1), new(1))));
        var display = new Preparing();
        world.Stage.Display = display;

        void Expect(bool isPrepared, Action change)
        {
            using (world.Enter()) change();
            world.Step(0.02f);
            Assert.Equal(isPrepared ? [soldier!] : [], display.Prepared);
        }
        Expect(false, () => { });
        Expect(true, () => soldier!.SharedMaterials = [new()]);
        Expect(true, () => soldier!.Mesh = Shape.Box(new(-2), new(2)));
        Expect(false, () => { });
    }

    [Fact]
    public void A_skinned_body_is_seen_where_its_bones_are()
    {
        Transform? bone = null;
        SkinnedMeshRenderer? body = null;
        using var world = Play.Scene(scene =>
        {
            scene.Add("Eye").Add<Camera>();
            bone = scene.Add("Bone").Transform;
            bone.Position = new(0, 0, -50);
            var mesh = Shape.Box(new(-1), new(1));
            mesh.BindPoses = [Matrix4x4.Identity];
            mesh.Weights = [.. mesh.Vertices.Select(_ => new BoneWeights(0, 0, 0, 0, 1, 0, 0, 0))];
            body = scene.Add("Body").Add<SkinnedMeshRenderer>(r => (r.Mesh, r.Bones) = (mesh, [bone]));
        });
        world.Step(0.02f);
        Assert.False(body!.IsSeen);
        bone!.Position = new(0, 0, 10);
        world.Step(0.02f);
        Assert.True(body.IsSeen);
    }
}
