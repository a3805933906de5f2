namespace Ferrowind;

/// The shape of one body part, in metres along the axes of its bone. A bone without a side stands for the left and the right one.
public sealed class HitBoxRow
{
    public string bone = "", tag = "";
    public Vector3 box, at;
    public float radius, height;

    /// A part with mass also moves in a ragdoll.
    public float mass;

    /// The same part without edges: a falling body must not stay sitting on them.
    public HitBoxRow Rounded() => radius > 0 ? this : new() { bone = bone, at = at, radius = box.Z / 2 };
}
