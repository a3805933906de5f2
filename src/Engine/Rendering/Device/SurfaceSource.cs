using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Finds the triangles and materials of mesh renderers, in full or in coarse detail.
internal sealed class SurfaceSource(MeshStore meshes, CoarseMeshes coarse)
{
    public void Add(Renderer renderer, bool asCoarse, Surface common, List<Surface> to)
    {
        switch (renderer)
        {
            case MeshRenderer { Merged: false, Mesh: { } mesh }:
                var shape = asCoarse ? coarse.Of(mesh) : mesh;
                Add(meshes.Of(shape), renderer, common with { Place = renderer.Transform }, to);
                break;
            case SkinnedMeshRenderer { Mesh: { } mesh, Palette: { } palette }:
                palette.Pose(renderer.World.Time.Frame);
                var body = asCoarse ? coarse.Of(mesh) : mesh;
                Add(meshes.Of(body, palette), renderer, common with { Palette = palette }, to);
                break;
        }
    }

    /// Uploads what has just come to the stage, and orders its coarse version.
    public void Prepare(Renderer renderer, bool withCoarse)
    {
        var (mesh, palette) = renderer switch
        {
            MeshRenderer { Merged: false } thing => (thing.Mesh, null),
            SkinnedMeshRenderer body => (body.Mesh, body.Palette),
            _ => default((Mesh?, SkinPalette?)),
        };
        if (mesh == null || renderer is SkinnedMeshRenderer && palette == null) return;
        meshes.Of(mesh, palette);
        if (withCoarse) coarse.Of(mesh);
    }

    static void Add(GpuSurface shape, Renderer renderer, Surface surface, List<Surface> to)
    {
        surface.Mesh = shape.Mesh;
        var materials = renderer.SharedMaterials;
        for (int i = 0; i < materials.Length; i++)
        {
            surface.Material = materials[i];
            if (i < shape.Parts.Length) (surface.First, surface.Count) = shape.Parts[i];
            else (surface.First, surface.Count, surface.IsOutlineOnly) = (0, shape.Triangles * 3, true);
            if (surface.Count > 0) to.Add(surface);
        }
    }
}
