namespace Ferrowind.Engine.Rendering.Device;

/// All shader programs, built from the files in content/shaders. What can occur is built at the start: building one later would hold up a frame.
internal sealed class Shaders
{
    public const int MostBones = 64, MostLamps = 4;
    const string Version = "#version 330 core\n";

    static readonly SurfaceKind[] movedBy = [SurfaceKind.None, SurfaceKind.Placed, SurfaceKind.Skin];
    static readonly SurfaceKind[] looks =
    [
        SurfaceKind.None, SurfaceKind.Holes, SurfaceKind.Unlit, SurfaceKind.Unlit | SurfaceKind.Holes, SurfaceKind.Shadow, SurfaceKind.Shadow | SurfaceKind.Holes, SurfaceKind.Outline,
    ];

    readonly string folder;
    readonly Dictionary<SurfaceKind, ShaderProgram> surfaces = [];

    public ShaderProgram Quads { get; }
    public ShaderProgram Sky { get; }

    public Shaders(string folder, Quality quality)
    {
        this.folder = folder;
        Quads = Build("quad", "quad", "");
        Sky = Build("sky", "sky", "");
        foreach (var moved in movedBy)
            foreach (var look in looks) surfaces[moved | look] = BuildSurface(moved | look, quality);
    }

    public ShaderProgram this[SurfaceKind kind] => surfaces[kind];

    ShaderProgram BuildSurface(SurfaceKind kind, Quality quality)
    {
        bool isShadow = kind.HasFlag(SurfaceKind.Shadow), isOutline = kind.HasFlag(SurfaceKind.Outline);
        var words = $"#define MAX_BONES {MostBones}\n#define MAX_LAMPS {MostLamps}\n";
        if (!isShadow && !isOutline) words += "#define LIT\n";
        if (quality.SoftShadows) words += "#define SOFT\n";
        foreach (var (flag, word) in new[] { (SurfaceKind.Skin, "SKIN"), (SurfaceKind.Placed, "PLACED"), (SurfaceKind.Holes, "HOLES"), (SurfaceKind.Unlit, "UNLIT"), (SurfaceKind.Outline, "OUTLINE") })
            if (kind.HasFlag(flag)) words += $"#define {word}\n";
        return Build("surface", isShadow ? "shadow" : isOutline ? "flat" : "surface", words);
    }

    ShaderProgram Build(string vertex, string fragment, string words) =>
        new($"{vertex} + {fragment}", Version + words + Read(vertex + ".vert"), Version + words + Read(fragment + ".frag"));

    string Read(string file) => File.ReadAllText(Path.Combine(folder, file));
}
