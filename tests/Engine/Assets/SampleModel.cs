/*
 * Builds in code a small skinned and animated model and returns it as GLB bytes, so tests need no
 * model file. ToBytes makes the nodes first, then the mesh and skin, then the clip, since each
 * step refers to objects made before it. The public fields hold the numbers that go into the
 * model, so a test can compare what it loads with them.
 */
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;
using SharpGLTF.Transforms;

namespace Ferrowind.Tests.Assets;

/// A tiny model: one triangle that the bones "arm" and, below it, "hand" move, and the clip "wave", which lifts the arm and turns the hand.
static class SampleModel
{
    public static readonly Vector3 ArmPlace = new(1, 2, 3);
    public static readonly Quaternion HandTurn = Quaternion.CreateFromYawPitchRoll(0.5f, 0.3f, 0.2f);
    public static readonly Vector3[] Corners = [new(1, 0, 0), new(2, 0, 0), new(1, 1, 0.5f)];

    public static byte[] ToBytes()
    {
        var model = ModelRoot.CreateModel();
        var root = model.UseScene("Scene").CreateNode("figure");
        root.Extras = JsonNode.Parse("""{ "sun": [1, 0.5, 0], "from": [1, 2, 3] }""");
        var arm = root.CreateNode("arm");
        arm.LocalTransform = new AffineTransform(Vector3.One, Quaternion.Identity, ArmPlace);
        var hand = arm.CreateNode("hand");
        hand.LocalTransform = new AffineTransform(Vector3.One, HandTurn, Vector3.UnitY);

        var mesh = model.CreateMesh("skin");
        var part = mesh.CreatePrimitive();
        part.Material = model.CreateMaterial("cloth");
        part.SetVertexAccessor("POSITION", Values(model, DimensionType.VEC3, 3, [.. Corners.SelectMany(c => new[] { c.X, c.Y, c.Z })]));
        part.SetVertexAccessor("NORMAL", Values(model, DimensionType.VEC3, 3, [1, 0, 0, 1, 0, 0, 1, 0, 0]));
        part.SetVertexAccessor("JOINTS_0", Values(model, DimensionType.VEC4, 3, new float[12]));
        part.SetVertexAccessor("WEIGHTS_0", Values(model, DimensionType.VEC4, 3, [1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0]));

        var skin = model.CreateSkin("bones");
        // The order sets the joint numbers: hand is 0 and arm is 1. JOINTS_0 is all zeros and the
        // first weight is 1, so the whole triangle hangs on the hand. The inverses need the nodes'
        // final transforms, which are set above.
        skin.BindJoints([(hand, Inverse(hand)), (arm, Inverse(arm))]);
        var shown = root.CreateNode("body");
        shown.Mesh = mesh;
        shown.Skin = skin;

        var wave = model.CreateAnimation("wave");
        wave.CreateTranslationChannel(arm, new Dictionary<float, Vector3> { [0] = ArmPlace, [0.5f] = ArmPlace + Vector3.One });
        // Both keys hold the same turn, so the hand keeps its own rotation while the arm moves by
        // (1, 1, 1) in half a second.
        wave.CreateRotationChannel(hand, new Dictionary<float, Quaternion> { [0] = HandTurn, [0.25f] = HandTurn });
        return model.WriteGLB().ToArray();
    }

    static Matrix4x4 Inverse(Node node) => Matrix4x4.Invert(node.WorldMatrix, out var inverse) ? inverse : default;

    static Accessor Values(ModelRoot model, DimensionType dimensions, int count, float[] values)
    {
        byte[] bytes = [.. values.SelectMany(BitConverter.GetBytes)];
        var accessor = model.CreateAccessor();
        accessor.SetVertexData(model.UseBufferView(bytes), 0, count, new AttributeFormat(dimensions));
        return accessor;
    }
}
