/*
 * Loads a glTF file and turns its default scene into a ModelFile. Add first lists the nodes,
 * parents before children, and notes the place of each; only then can ReadNode express parents and
 * bones as indices into that list. If there isn't exactly one root, BelowOneRoot adds one and
 * moves the indices. Meshes and animations are read by GltfMesh and GltfClip.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Ferrowind.Engine.Assets.Models;

/// Reads glTF 2.0 files (.glb) into plain data of the game's space.
internal sealed class GltfReader
{
    const int NoParent = -1;

    readonly float metre;
    readonly ModelRoot file;
    readonly List<Node> order = [];
    /// <summary>
    /// The reverse of order: the index of each node in it.
    /// </summary>
    readonly Dictionary<Node, int> places = [];

    GltfReader(string path, float metre)
    {
        this.metre = metre;
        // The library's validation is skipped, so Add and GltfMesh check indices and loops
        // themselves.
        file = ModelRoot.Load(path, ValidationMode.Skip);
    }

    public static ModelFile Read(string path, float metre)
    {
        try
        {
            return new GltfReader(path, metre).Read(Path.GetFileNameWithoutExtension(path));
        }
        catch (Exception e) when (e is not (IOException or OutOfMemoryException))
        {
            // Errors thrown while reading get wrapped as well: a missing scene gives "The model
            // can't be read (It has no scene)". Only IOException and OutOfMemoryException pass
            // unchanged.
            throw new InvalidDataException($"The model can't be read ({e.Message.Split('\n')[0].Trim()})", e);
        }
    }

    ModelFile Read(string name)
    {
        var scene = file.DefaultScene ?? throw new InvalidDataException("It has no scene");
        // The whole tree must be listed before the first ReadNode, as a skin may name joints that
        // come later.
        foreach (var root in scene.VisualChildren) Add(root);

        var nodes = order.Select(ReadNode).ToList();
        if (nodes.Count(node => node.Parent == NoParent) != 1) nodes = BelowOneRoot(name, nodes);
        // Taken from the first root that has any.
        var extras = scene.VisualChildren.Select(root => root.Extras).FirstOrDefault(extras => extras != null);
        return new([.. nodes], [.. file.LogicalMeshes.Select(ReadMesh)], [.. file.LogicalAnimations.Select(ReadClip)], extras?.ToJsonString());
    }

    void Add(Node node)
    {
        // A node met twice is refused, which also ends what would be an endless recursion.
        if (!places.TryAdd(node, order.Count)) throw new InvalidDataException("A part of it lies in itself");
        order.Add(node);
        foreach (var child in node.VisualChildren) Add(child);
    }

    ModelNode ReadNode(Node node)
    {
        var local = node.LocalTransform.GetDecomposed();
        // The scale needs no mirroring, as the two changes of sign cancel out.
        var pose = new Pose(Mirror.Of(local.Translation) * metre, Mirror.Of(local.Rotation), local.Scale);
        int parent = node.VisualParent == null ? NoParent : places[node.VisualParent];
        return new(node.Name ?? "", parent, pose, node.Mesh == null ? null : ReadShape(node));
    }

    ModelShape ReadShape(Node node)
    {
        string[] materials = [.. node.Mesh.Primitives.Select(part => part.Material?.Name ?? "")];
        // A joint outside the scene has no place; the lookup throws, and the model counts as
        // unreadable.
        int[] bones = node.Skin == null ? [] : [.. node.Skin.Joints.Select(joint => places[joint])];
        // The index fits because Read keeps the meshes in their logical order.
        return new(node.Mesh.LogicalIndex, materials, bones);
    }

    /// <summary>
    /// The new root takes index 0, so parents and bones move up by one. Former roots go from -1 to
    /// 0 and so hang below it. Clips need no change, as their tracks use names.
    /// </summary>
    static List<ModelNode> BelowOneRoot(string name, List<ModelNode> nodes) =>
    [
        new(name, NoParent, Pose.Rest, null),
        .. nodes.Select(node => node with
        {
            Parent = node.Parent + 1,
            Shape = node.Shape == null ? null : node.Shape with { Bones = [.. node.Shape.Bones.Select(bone => bone + 1)] },
        }),
    ];

    Mesh ReadMesh(SharpGLTF.Schema2.Mesh mesh)
    {
        // The bind poses come from the skin of the first node that shows this mesh with one.
        var skin = file.LogicalNodes.FirstOrDefault(node => node.Mesh == mesh && node.Skin != null)?.Skin;
        return GltfMesh.Read(mesh, skin, metre);
    }

    Clip ReadClip(SharpGLTF.Schema2.Animation animation) => GltfClip.Read(animation, order, metre);
}
