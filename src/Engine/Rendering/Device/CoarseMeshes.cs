using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Simpler versions of detailed meshes for what is far away and for shadows, made in the background.
internal sealed class CoarseMeshes(Workshop workshop)
{
    sealed class Entry
    {
        public int Version;
        public volatile Mesh? Result;
    }

    readonly ConditionalWeakTable<Mesh, Entry> entries = [];

    /// The coarse version, or the mesh itself while there is none.
    public Mesh Of(Mesh mesh)
    {
        if (!entries.TryGetValue(mesh, out var entry) || entry.Version != mesh.Version) entries.AddOrUpdate(mesh, entry = Begin(mesh));
        return entry.Result ?? mesh;
    }

    Entry Begin(Mesh mesh)
    {
        var entry = new Entry { Version = mesh.Version };
        workshop.Order(() => entry.Result = CoarseMesh.Of(mesh));
        return entry;
    }
}
