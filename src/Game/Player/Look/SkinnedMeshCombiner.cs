namespace Ferrowind;

/// Makes one mesh of a soldier's parts, which wear the same clothes: he is drawn at once. Soldiers of the same parts share it.
public sealed partial class SkinnedMeshCombiner
{
    static readonly WorldValue<Dictionary<string, Mesh>> made = new(() => []);

    /// The first part shows them all from now on. The name tells which parts they are.
    public static void Combine(SkinnedMeshRenderer[] parts, string name)
    {
        if (parts.Length < 2
            || parts.Any(part => part.Mesh is not { Parts.Length: 1 } || !part.Bones.SequenceEqual(parts[0].Bones)
                || part.SharedMaterials[0] != parts[0].SharedMaterials[0])) return;
        if (!made.Value.TryGetValue(name, out var whole)) made.Value[name] = whole = Join(name, [.. parts.Select(part => part.Mesh!)]);
        parts[0].Mesh = whole;
        foreach (var part in parts.Skip(1)) part.Enabled = false;
    }

    static Mesh Join(string name, Mesh[] meshes)
    {
        var triangles = new List<int>();
        int before = 0;
        foreach (var mesh in meshes)
        {
            triangles.AddRange(mesh.Parts[0].Select(vertex => vertex + before));
            before += mesh.Vertices.Length;
        }
        return new()
        {
            Name = name,
            Vertices = All(mesh => mesh.Vertices), Normals = All(mesh => mesh.Normals), Tangents = All(mesh => mesh.Tangents),
            Uv = All(mesh => mesh.Uv), Colours = All(mesh => mesh.Colours), Weights = All(mesh => mesh.Weights),
            Parts = [[.. triangles]], BindPoses = meshes[0].BindPoses,
        };

        T[] All<T>(Func<Mesh, T[]> array) => [.. meshes.SelectMany(array)];
    }
}
