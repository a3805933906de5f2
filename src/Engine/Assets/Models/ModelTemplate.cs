/*
 * Turns a model's flat list of nodes into a tree of scene objects, in two passes over the same
 * indices. The first makes each object under its parent and sets its local pose; the second adds
 * the renderers. Objects and meshes are kept by their index in the model, which is how shapes
 * refer to bones and meshes.
 */
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Assets.Models;

/// Makes the objects of a model: one for each node, with a renderer where it has a mesh.
internal sealed class ModelTemplate(ModelFile model, Func<string, Material> material)
{
    readonly SceneObject[] objects = new SceneObject[model.Nodes.Length];
    readonly Mesh?[] meshes = new Mesh?[model.Meshes.Length];

    public SceneObject Build()
    {
        for (int i = 0; i < objects.Length; i++)
        {
            var node = model.Nodes[i];
            objects[i] = new(node.Name, node.Parent < 0 ? null : objects[node.Parent].Transform);
            objects[i].Transform.SetLocal(node.Pose.Position, node.Pose.Rotation, node.Pose.Scale);
        }
        // Waits until all objects exist: a shape names its bones by index, and a bone may come
        // after the node that shows the mesh.
        for (int i = 0; i < objects.Length; i++)
        {
            if (model.Nodes[i].Shape is { } shape) AddRenderer(objects[i], shape);
        }
        return objects[0];
    }

    void AddRenderer(SceneObject on, ModelShape shape)
    {
        // Nodes with the same mesh index show one shared mesh, as Share is called for the first of
        // them only.
        var mesh = meshes[shape.Mesh] ??= model.Meshes[shape.Mesh].Share();
        Material[] materials = [.. shape.Materials.Select(material)];
        if (shape.Bones.Length == 0)
        {
            on.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterials) = (mesh, materials));
            return;
        }
        on.Add<SkinnedMeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.SharedMaterials = materials;
            renderer.Bones = [.. shape.Bones.Select(bone => objects[bone].Transform)];
            // With bones 4, 2 and 7 this is object 2.
            renderer.RootBone = objects[shape.Bones.Min()].Transform; // parents come first
        });
    }
}
