/*
 * Draws a mesh that follows bones, by supplying a palette of bone matrices and a box that holds
 * the posed mesh. Reading Palette builds it lazily and works out flesh in the same step. Measure
 * reads Palette first, since its box depends on that flesh.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// A mesh whose vertices follow bones.
public sealed class SkinnedMeshRenderer : Renderer
{
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            ChangeLooks();
        }
    }
    public Transform[] Bones = [];
    public Transform? RootBone;

    [NotCopied] SkinPalette? palette;
    [NotCopied] Mesh? skinned;
    [NotCopied] Transform[]? skinnedTo;
    [NotCopied] int meshVersion;
    [NotCopied] float flesh;

    /// The palette for the present mesh and bones; null while one of them is missing.
    internal SkinPalette? Palette
    {
        get
        {
            if (Mesh == null || Bones.Length == 0 || Mesh.Weights.Length == 0) return null;
            // Bones is compared as an array, not bone by bone, so exchanging one element in place
            // leaves the old palette standing; assign a new array to have it rebuilt.
            if (palette != null && skinned == Mesh && skinnedTo == Bones && meshVersion == Mesh.Version) return palette;
            (skinned, skinnedTo, meshVersion) = (Mesh, Bones, Mesh.Version);
            palette = new(Bones, Mesh.BindPoses);
            if (palette.Count > SkinPalette.Most) World.Log.WarningOnce($"{Mesh.Name} has {palette.Count} bones; those beyond {SkinPalette.Most} stand still");
            flesh = FarthestFromBones(Mesh);
            return palette;
        }
    }

    internal override bool Measure(out Bounds box)
    {
        box = default;
        if (Palette is not { } pose) return false;
        box = pose.Reach();
        var scale = Vector3.Abs((RootBone ?? Transform).WorldScale);
        // Flesh is a length in the bind pose, so the largest axis of the scale turns it into a
        // margin wide enough in every direction.
        var margin = new Vector3(flesh * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
        box = new(box.Min - margin, box.Max + margin);
        return true;
    }

    /// How far any vertex lies from the bone that moves it most, as the mesh was bound.
    static float FarthestFromBones(Mesh mesh)
    {
        float farthest = 0;
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            int bone = mesh.Weights[i].A;
            // Bind poses lead into a bone's own space, where the bone is the origin; the length
            // there is the distance to it.
            if (bone < mesh.BindPoses.Length) farthest = MathF.Max(farthest, Vector3.Transform(mesh.Vertices[i], mesh.BindPoses[bone]).Length());
        }
        return farthest;
    }
}
