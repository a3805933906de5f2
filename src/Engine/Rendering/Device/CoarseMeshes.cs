using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Simpler versions of detailed meshes for what is far away and for shadows, made on worker threads.
internal sealed class CoarseMeshes
{
    sealed class Entry
    {
        public int Version = -1;
        public volatile Mesh? Result;
    }

    readonly ConditionalWeakTable<Mesh, Entry> entries = [];

    /// The coarse version, or the mesh itself while there is none.
    public Mesh Of(Mesh mesh)
    {
        var entry = entries.GetOrCreateValue(mesh);
        if (entry.Version != mesh.Version)
        {
            entry.Version = mesh.Version;
            entry.Result = null;
            Task.Run(() => entry.Result = CoarseMesh.Of(mesh));
        }
        return entry.Result ?? mesh;
    }
}
