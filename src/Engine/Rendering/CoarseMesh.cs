using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

internal static class CoarseMesh
{
    public static Mesh Of(Mesh mesh) => mesh;
}
