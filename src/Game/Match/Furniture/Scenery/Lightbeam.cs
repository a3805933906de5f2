namespace Ferrowind;

/// Makes the mesh of a beam of light, seen from inside and outside.
public sealed class Lightbeam : Component
{
    public LightbeamSettings Settings = new();
    public Material? DefaultMaterial;

    /// The mesh is being replaced.
    [field: NotCopied] public bool IsModifyingMesh { get; private set; }

    public void GenerateBeam()
    {
        IsModifyingMesh = true;
        var holder = Object.Get<MeshRenderer>() ?? Object.Add<MeshRenderer>();
        holder.Mesh = Cone(Settings);
        if (DefaultMaterial != null) holder.Material = DefaultMaterial;
        IsModifyingMesh = false;
    }

    static Mesh Cone(LightbeamSettings shape)
    {
        int around = shape.Subdivisions + 1, one = around * (shape.SubdivisionsHeight + 1);
        var (places, normals, uv, corners) = (new Vector3[2 * one], new Vector3[2 * one], new Vector2[2 * one], new List<int>());
        for (int i = 0; i < one; i++)
        {
            float turn = (float)(i % around) / shape.Subdivisions, down = (float)(i / around) / shape.SubdivisionsHeight;
            var (z, x) = MathF.SinCos(turn * MathF.Tau);
            float radius = FastImplementations.Lerp(shape.RadiusTop, shape.RadiusBottom, down);
            places[i] = places[i + one] = new(x * radius, -shape.Length * down, z * radius);
            normals[i] = Vector3.Normalize(new(x, (shape.RadiusBottom - shape.RadiusTop) / shape.Length, z));
            normals[i + one] = -normals[i];
            uv[i] = uv[i + one] = new(turn, down);
            if (i % around == shape.Subdivisions || i / around == shape.SubdivisionsHeight) continue;
            int below = i + around;
            corners.AddRange([i, i + 1, below, i + 1, below + 1, below]);
            corners.AddRange([i + one, below + one, i + 1 + one, i + 1 + one, below + one, below + 1 + one]);
        }
        return new() { Name = "Lightbeam", Vertices = places, Normals = normals, Uv = uv, Parts = [[.. corners]] };
    }
}
