using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

public sealed class MeshRenderer : Renderer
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

    /// Drawn as a part of its scenery's batches.
    [field: NotCopied]
    internal bool Merged { get; set; }

    [NotCopied] Mesh? measured;
    [NotCopied] int meshVersion, poseVersion;
    [NotCopied] Bounds box;

    internal override bool Measure(out Bounds found)
    {
        found = box;
        if (Mesh == null) return false;
        if (measured == Mesh && meshVersion == Mesh.Version && poseVersion == Transform.Version) return true;
        (measured, meshVersion) = (Mesh, Mesh.Version);
        found = box = Mesh.Bounds.Moved(Transform.WorldMatrix);
        poseVersion = Transform.Version;
        return true;
    }
}
