namespace Ferrowind.Engine.Rendering.Device;

/// A mesh in the graphics memory and where each of its parts begins.
internal sealed record GpuSurface(GpuMesh Mesh, (int First, int Count)[] Parts)
{
    public int Triangles => Parts.Length == 0 ? 0 : (Parts[^1].First + Parts[^1].Count) / 3;

    public static GpuSurface Of(Assets.Mesh mesh, SkinPalette? palette)
    {
        var parts = new (int First, int Count)[mesh.Parts.Length];
        int[] corners = new int[mesh.Parts.Sum(part => part.Length)];
        int count = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            parts[i] = (count, mesh.Parts[i].Length);
            // A corner that isn't there would let the driver read anywhere.
            foreach (int corner in mesh.Parts[i]) corners[count++] = (uint)corner < (uint)mesh.Vertices.Length ? corner : 0;
        }
        var bones = palette == null ? [] : VertexBones.From(mesh, palette.Entries);
        return new(new(Vertex.From(mesh), corners, bones), parts);
    }
}
