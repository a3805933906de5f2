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

    /// The coarse version, or the mesh itself while there is none. What changes as it is shown, such as a flag in the wind, never has one.
    public Mesh Of(Mesh mesh)
    {
        if (!entries.TryGetValue(mesh, out var entry)) entries.Add(mesh, entry = Begin(mesh));
        return entry.Version == mesh.Version ? entry.Result ?? mesh : mesh;
    }

    Entry Begin(Mesh mesh)
    {
        var entry = new Entry { Version = mesh.Version };
        var still = mesh.Share(); // the game goes on changing and unloading meshes meanwhile
        still.Vertices = [.. mesh.Vertices];
        workshop.Order(() => entry.Result = CoarseMesh.Of(still));
        return entry;
    }
}
