namespace Ferrowind.Engine.Rendering.Device;

/// A mesh in the graphics memory and where each of its parts begins.
internal sealed record GpuSurface(GpuMesh Mesh, (int First, int Count)[] Parts)
{
    public int Triangles => Parts.Length == 0 ? 0 : (Parts[^1].First + Parts[^1].Count) / 3;

    public static GpuSurface Of(Assets.Mesh mesh, SkinPalette? palette)
    {
        var parts = new (int, int)[mesh.Parts.Length];
        int first = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            parts[i] = (first, mesh.Parts[i].Length);
            first += mesh.Parts[i].Length;
        }
        // A corner that isn't there would let the driver read anywhere.
        var corners = mesh.Parts.SelectMany(part => part).Select(corner => (uint)corner < (uint)mesh.Vertices.Length ? corner : 0);
        var bones = palette == null ? [] : VertexBones.From(mesh, palette.Entries);
        return new(new(Vertex.From(mesh), corners.ToArray(), bones), parts);
    }
}
