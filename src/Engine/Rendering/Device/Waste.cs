using System.Collections.Concurrent;
using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Graphics memory whose owners the garbage collector has found; only the window's thread may free it.
internal static class Waste
{
    static readonly ConcurrentQueue<GpuMesh> meshes = new();
    static readonly ConcurrentQueue<uint> textures = new();

    public static void Add(GpuMesh mesh) => meshes.Enqueue(mesh);
    public static void Add(GpuTexture texture) => textures.Enqueue(texture.Id);

    public static void Empty()
    {
        while (meshes.TryDequeue(out var mesh)) mesh.Free();
        while (textures.TryDequeue(out uint texture)) Rlgl.UnloadTexture(texture);
    }
}
