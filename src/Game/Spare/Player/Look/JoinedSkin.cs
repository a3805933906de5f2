namespace Ferrowind;

/// Skins end to end, with bones of their own each, and all their pictures in one.
sealed class JoinedSkin
{
    readonly Dictionary<SkinnedMeshRenderer, Rect[]> areas = [];
    readonly List<Transform> bones = [];
    readonly List<Matrix4x4> bindPoses = [];
    readonly List<BoneWeights> weights = [];
    readonly List<Vector3> vertices = [], normals = [];
    readonly List<Vector4> tangents = [];
    readonly List<Vector2> uv = [];
    readonly List<Colour> colours = [];
    readonly List<int> triangles = [];

    public JoinedSkin(SkinnedMeshRenderer[] parts, int maxAtlasSize)
    {
        var plain = new Texture("Plain", 1, 1, [255, 255, 255, 255]);
        var pictures = parts.Select(part => part.SharedMaterials.Select(material => material.Texture ?? plain).DefaultIfEmpty(plain).ToArray()).ToArray();
        (Atlas, var places) = TextureAtlas.Pack([.. pictures.SelectMany(each => each)], maxAtlasSize);
        int before = 0;
        foreach (var (part, own) in parts.Zip(pictures)) areas[part] = places[before..(before += own.Length)];
    }

    public Texture Atlas { get; }
    public Transform[] Bones => [.. bones];

    public void Add(SkinnedMeshRenderer part)
    {
        var mesh = part.Mesh!;
        int count = mesh.Vertices.Length, firstBone = bones.Count, firstVertex = vertices.Count;
        bones.AddRange(part.Bones);
        bindPoses.AddRange(mesh.BindPoses);
        weights.AddRange(mesh.Weights.Select(w => w with { A = w.A + firstBone, B = w.B + firstBone, C = w.C + firstBone, D = w.D + firstBone }));
        triangles.AddRange(mesh.Parts.SelectMany(corners => corners).Select(corner => corner + firstVertex));
        vertices.AddRange(mesh.Vertices);
        normals.AddRange(Full(mesh.Normals, count, Vector3.UnitY));
        tangents.AddRange(Full(mesh.Tangents, count, default));
        colours.AddRange(Full(mesh.Colours, count, Colour.White));
        uv.AddRange(InAtlas(mesh, Full(mesh.Uv, count, default), areas[part]));
    }

    public Mesh ToMesh(string name) => new()
    {
        Name = name, Vertices = [.. vertices], Normals = [.. normals], Tangents = [.. tangents], Uv = [.. uv], Colours = [.. colours],
        Weights = [.. weights], Parts = [[.. triangles]], BindPoses = [.. bindPoses],
    };

    /// What one skin lacks must not shift those after it.
    static T[] Full<T>(T[] values, int count, T otherwise) => values.Length == count ? values : [.. Enumerable.Repeat(otherwise, count)];

    /// Each of a mesh's surfaces has an area of its own.
    static Vector2[] InAtlas(Mesh mesh, Vector2[] places, Rect[] areas)
    {
        var moved = Array.ConvertAll(places, place => Into(areas[0], place));
        for (int i = 1; i < Math.Min(mesh.Parts.Length, areas.Length); i++)
            foreach (int corner in mesh.Parts[i]) moved[corner] = Into(areas[i], places[corner]);
        return moved;
    }

    static Vector2 Into(Rect area, Vector2 place) =>
        new(FastImplementations.Lerp(area.X, area.Right, Once(place.X)), FastImplementations.Lerp(area.Y, area.Top, Once(place.Y)));

    /// A picture that is repeated beyond its edges begins anew there. The far edge itself belongs to it.
    static float Once(float place) => place == 1 ? 1 : place % 1;
}
