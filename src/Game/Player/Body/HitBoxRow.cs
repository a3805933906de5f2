namespace Ferrowind;

/// The shape of one body part, in metres along the axes of its bone. A bone without a side stands for the left and the right one.
public sealed class HitBoxRow
{
    public string bone = "", tag = "";
    public Vector3 box, at;
    public float radius, height;

    /// A part with mass also moves in a ragdoll.
    public float mass;
}
