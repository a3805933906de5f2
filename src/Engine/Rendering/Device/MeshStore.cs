using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Meshes in the graphics memory; they leave it with the mesh or the body they were made for.
internal sealed class MeshStore
{
    sealed record Entry(int Version, GpuSurface Surface);

    readonly ConditionalWeakTable<Mesh, Entry> meshes = [];
    readonly ConditionalWeakTable<SkinPalette, ConditionalWeakTable<Mesh, Entry>> bodies = [];

    public GpuSurface Of(Mesh mesh) => Of(mesh, meshes, null);

    /// A skinned mesh is kept for each body, as its vertices name the entries of that body's palette.
    public GpuSurface Of(Mesh mesh, SkinPalette palette) => Of(mesh, bodies.GetOrCreateValue(palette), palette);

    static GpuSurface Of(Mesh mesh, ConditionalWeakTable<Mesh, Entry> from, SkinPalette? palette)
    {
        if (from.TryGetValue(mesh, out var entry) && entry.Version == mesh.Version) return entry.Surface;
        entry = new(mesh.Version, GpuSurface.Of(mesh, palette));
        from.AddOrUpdate(mesh, entry);
        return entry.Surface;
    }
}
