/*
 * Keeps a box as its two corners and never changes it: whatever grows, joins or moves a box
 * returns a new one. A box around many things starts as Empty and takes them in through With.
 */
namespace Ferrowind.Engine;

/// A box along the axes.
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Inside out, so that the first With replaces both corners: adding a point at x = 3 gives
    /// Min(MaxValue, 3) = 3 and Max(MinValue, 3) = 3. A zero box would wrongly keep the origin
    /// inside.
    /// </summary>
    public static readonly Bounds Empty = new(new(float.MaxValue), new(float.MinValue));

    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    /// <summary>
    /// Edges count: boxes that only share a face touch.
    /// </summary>
    public bool Touches(Bounds other) => Vector3.LessThanOrEqualAll(Min, other.Max) && Vector3.LessThanOrEqualAll(other.Min, Max);
    public bool Contains(Bounds other) => Vector3.LessThanOrEqualAll(Min, other.Min) && Vector3.LessThanOrEqualAll(other.Max, Max);

    public Bounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// How far outside a point lies; 0 for one inside.
    public float Distance(Vector3 point) => Vector3.Distance(point, Vector3.Clamp(point, Min, Max));

    /// The box around this one after it was moved, turned or stretched.
    public Bounds Moved(in Matrix4x4 by)
    {
        var centre = Vector3.Transform(Centre, by);
        var half = Size / 2;
        // Each row of the matrix is where one axis of the box goes; Abs keeps the parts from
        // cancelling out. Half sizes (2, 1, 1) turned a quarter round Z reach (1, 2, 1). The shift
        // isn't in here, as the centre has already taken it.
        var reach = Vector3.Abs(new(by.M11, by.M12, by.M13)) * half.X + Vector3.Abs(new(by.M21, by.M22, by.M23)) * half.Y
            + Vector3.Abs(new(by.M31, by.M32, by.M33)) * half.Z;
        return new(centre - reach, centre + reach);
    }
}
