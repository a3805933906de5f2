namespace Ferrowind.Engine.Assets;

/// A shape as plain arrays, read from a model or made in code.
/// The arrays of a loaded mesh are shared with other worlds: replace them, never write into them.
public sealed class Mesh
{
    public string Name = "";
    public Vector3[] Vertices = [], Normals = [];
    public Vector4[] Tangents = [];
    public Vector2[] Uv = [];
    public Colour[] Colours = [];

    /// The triangles of each material, three vertices each. Seen from outside they run clockwise.
    public int[][] Parts = [];

    /// For each bone, from the mesh's space into the bone's own.
    public Matrix4x4[] BindPoses = [];
    public BoneWeights[] Weights = [];

    Bounds? bounds;

    public Bounds Bounds => bounds ??= Vertices.Aggregate(Bounds.Empty, (box, vertex) => box.With(vertex));

    /// Grows with every change, so that copies elsewhere know when they are old.
    internal int Version { get; private set; }

    /// To be called after arrays of a mesh that is already in use were changed.
    public void Changed()
    {
        bounds = null;
        Version++;
    }

    /// Smooth normals: large triangles count more than small ones.
    public void ComputeNormals()
    {
        var normals = new Vector3[Vertices.Length];
        foreach (int[] part in Parts)
        {
            for (int i = 0; i + 2 < part.Length; i += 3)
            {
                var (a, b, c) = (part[i], part[i + 1], part[i + 2]);
                var outwards = Vector3.Cross(Vertices[b] - Vertices[a], Vertices[c] - Vertices[a]);
                normals[a] += outwards;
                normals[b] += outwards;
                normals[c] += outwards;
            }
        }
        for (int i = 0; i < normals.Length; i++) normals[i] = normals[i] == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normals[i]);
        Normals = normals;
        Changed();
    }

    /// Another mesh with the same arrays.
    internal Mesh Share() => (Mesh)MemberwiseClone();

    internal void Unload()
    {
        Vertices = Normals = [];
        Tangents = [];
        Uv = [];
        Colours = [];
        Parts = [];
        Weights = [];
        Changed();
    }
}
