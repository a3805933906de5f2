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
        var bones = palette == null ? [] : VertexBones.From(mesh.Weights, palette.Entries);
        return new(new(Vertex.From(mesh), mesh.Parts.SelectMany(part => part).ToArray(), bones), parts);
    }
}
