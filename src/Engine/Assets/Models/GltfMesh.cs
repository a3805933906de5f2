/*
 * Builds one Mesh from the primitives of a glTF mesh, whose vertices are put in a row while the
 * triangles stay apart by material. Join does this for any attribute, and counts tells where the
 * vertices of each primitive begin. Read first makes the shape, then normals if there are none,
 * then bones and weights. Places and directions are mirrored on the way, and lengths multiplied by
 * metre.
 */
using SharpGLTF.Schema2;

namespace Ferrowind.Engine.Assets.Models;

/// Joins the parts of a glTF mesh, one for each material, into one mesh.
internal sealed class GltfMesh
{
    readonly IReadOnlyList<MeshPrimitive> parts;
    readonly int[] counts;
    readonly float metre;

    GltfMesh(SharpGLTF.Schema2.Mesh source, float metre)
    {
        parts = source.Primitives;
        // The positions decide how many vertices a part has; one without positions adds nothing.
        counts = [.. parts.Select(part => part.GetVertexAccessor("POSITION")?.Count ?? 0)];
        this.metre = metre;
    }

    public static Mesh Read(SharpGLTF.Schema2.Mesh source, Skin? skin, float metre)
    {
        var reader = new GltfMesh(source, metre);
        var mesh = reader.ReadShape(source.Name ?? "");
        // Needs the vertices and triangles, so it comes after ReadShape.
        if (mesh.Normals.Length == 0) mesh.ComputeNormals();
        if (skin != null) reader.AddSkin(mesh, skin);
        return mesh;
    }

    /// <summary>
    /// The triangles of a part start counting at the sum of the counts before it: with parts of 4
    /// and 3 vertices, the second begins at 4.
    /// </summary>
    Mesh ReadShape(string name) => new()
    {
        Name = name,
        Vertices = Join("POSITION", accessor => accessor.AsVector3Array(), place => Mirror.Of(place) * metre),
        Normals = Join("NORMAL", accessor => accessor.AsVector3Array(), Mirror.Of),
        Tangents = Join("TANGENT", accessor => accessor.AsVector4Array(), Mirror.Of),
        Uv = Join("TEXCOORD_0", accessor => accessor.AsVector2Array(), uv => uv),
        Colours = Join("COLOR_0", accessor => accessor.AsColorArray(1), colour => new Colour(colour.X, colour.Y, colour.Z, colour.W)),
        Parts = [.. parts.Select((part, i) => Triangles(part, counts[..i].Sum(), counts[i]))],
    };

    void AddSkin(Mesh mesh, Skin skin)
    {
        var bones = Join("JOINTS_0", accessor => accessor.AsVector4Array(), bones => bones);
        var weights = Join("WEIGHTS_0", accessor => accessor.AsVector4Array(), weights => weights);
        // Checked here because the numbers become indices into the skin's joints.
        if (bones.Any(four => Math.Max(Math.Max(four.X, four.Y), Math.Max(four.Z, four.W)) >= skin.JointsCount))
        {
            throw new InvalidDataException("A vertex names a bone that is not there");
        }
        // Both arrays have one entry per vertex or none; if either is empty, so are the weights.
        mesh.Weights = [.. bones.Zip(weights, Weigh)];
        // The vertices were multiplied by metre, so the translation must be, too; rotation and
        // scale don't depend on the unit.
        mesh.BindPoses = [.. skin.InverseBindMatrices.Select(Mirror.Of).Select(bind => bind with { Translation = bind.Translation * metre })];
    }

    /// The values of all parts in a row; what a part lacks is zero, what all lack is empty.
    TOut[] Join<TIn, TOut>(string attribute, Func<Accessor, IReadOnlyList<TIn>> read, Func<TIn, TOut> turn)
    {
        // Also true for a mesh without parts.
        if (parts.All(part => part.GetVertexAccessor(attribute) == null)) return [];
        var all = new TOut[counts.Sum()];
        // Adds the count of the part just done, then goes on to the next.
        for (int i = 0, first = 0; i < parts.Count; first += counts[i++])
        {
            if (parts[i].GetVertexAccessor(attribute) is not { } accessor) continue;
            var values = read(accessor);
            for (int v = 0; v < counts[i]; v++) all[first + v] = turn(values[v]);
        }
        return all;
    }

    static int[] Triangles(MeshPrimitive part, int first, int vertices)
    {
        if (vertices == 0) return [];
        var corners = new List<int>();
        foreach (var (a, b, c) in part.GetTriangleIndices())
        {
            // Must be checked before first is added; otherwise a wrong index could land in the
            // vertices of the next part.
            if (Math.Max(a, Math.Max(b, c)) >= vertices) throw new InvalidDataException("A triangle names a vertex that is not there");
            // Mirroring turns the triangles around, so two corners change places: 0, 1, 2 with
            // first 4 becomes 4, 6, 5.
            corners.AddRange([first + a, first + c, first + b]);
        }
        return [.. corners];
    }

    /// <summary>
    /// Makes the weights add up to 1: 2, 1, 1, 0 becomes 0.5, 0.25, 0.25, 0. Without any weight the
    /// vertex belongs fully to its first bone.
    /// </summary>
    static BoneWeights Weigh(Vector4 bones, Vector4 weights)
    {
        float sum = weights.X + weights.Y + weights.Z + weights.W;
        weights = sum > 0 ? weights / sum : Vector4.UnitX;
        return new((int)bones.X, (int)bones.Y, (int)bones.Z, (int)bones.W, weights.X, weights.Y, weights.Z, weights.W);
    }
}
