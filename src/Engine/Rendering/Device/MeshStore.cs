using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Meshes in the graphics memory; they leave it with the mesh they were made from.
internal sealed class MeshStore
{
    sealed record Entry(int Version, int[] Bones, GpuSurface Surface);

    readonly ConditionalWeakTable<Mesh, List<Entry>> meshes = [];

    /// The vertices of a skinned mesh name the entries of a palette: bodies whose bones are listed alike share them.
    public GpuSurface Of(Mesh mesh, SkinPalette? palette = null)
    {
        var made = meshes.GetOrCreateValue(mesh);
        int[] bones = palette?.Entries ?? [];
        foreach (var entry in made)
            if (entry.Version == mesh.Version && entry.Bones.AsSpan().SequenceEqual(bones)) return entry.Surface;
        made.RemoveAll(entry => entry.Version != mesh.Version);
        var surface = GpuSurface.Of(mesh, palette);
        made.Add(new(mesh.Version, bones, surface));
        return surface;
    }
}
