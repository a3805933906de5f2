using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// A mesh's vertex as the shaders read it.
[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public Vector3 Position;
    /// Three signed bytes; the fourth tells from which side grain is laid on.
    public uint Normal;
    public Vector2 Uv;
    /// Light as its square root, so that a byte is fine enough in the dark.
    public uint Colour;

    public static Vertex[] From(Mesh mesh)
    {
        var vertices = new Vertex[mesh.Vertices.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new()
            {
                Position = mesh.Vertices[i],
                Normal = i < mesh.Normals.Length ? PackNormal(mesh.Normals[i]) : PackNormal(Vector3.UnitY),
                Uv = i < mesh.Uv.Length ? mesh.Uv[i] : default,
                Colour = i < mesh.Colours.Length ? PackLight(mesh.Colours[i]) : uint.MaxValue,
            };
        }
        return vertices;
    }

    /// Mostly along x (1), up or down (0), or along z (-1).
    public readonly Vertex Facing(int side) => this with { Normal = Normal & 0xFFFFFF | Signed(side) << 24 };

    public static uint PackNormal(Vector3 n) => Signed(n.X) | Signed(n.Y) << 8 | Signed(n.Z) << 16;

    public static Vector3 UnpackNormal(uint n) => new Vector3((sbyte)n, (sbyte)(n >> 8), (sbyte)(n >> 16)) / 127;

    public static Colour UnpackLight(uint light)
    {
        var root = new Vector3(light & 255, light >> 8 & 255, light >> 16 & 255) / 255;
        return new(root.X * root.X, root.Y * root.Y, root.Z * root.Z, (light >> 24) / 255f);
    }

    static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);

    static uint PackLight(Colour light) => Root(light.R) | Root(light.G) << 8 | Root(light.B) << 16 | (uint)(Math.Clamp(light.A, 0, 1) * 255) << 24;

    static uint Root(float light) => (uint)(MathF.Sqrt(Math.Clamp(light, 0, 1)) * 255 + 0.5f);
}
