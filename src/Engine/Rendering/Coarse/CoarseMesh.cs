using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// A version of a mesh with so few triangles that it can be drawn far away and into shadows by the dozen.
internal static class CoarseMesh
{
    public const int MostTriangles = 1500;
    const int NotWorthIt = 120, TrianglesFor = 4;

    public static Mesh Of(Mesh mesh)
    {
        int triangles = mesh.Parts.Sum(part => part.Length) / 3;
        if (triangles < NotWorthIt) return mesh;
        var things = new MeshThings(mesh);
        return new MeshReducer(mesh, things, new HiddenTriangles(mesh, things).LeftOut()).Reduce(Math.Min(MostTriangles, triangles / TrianglesFor));
    }
}
