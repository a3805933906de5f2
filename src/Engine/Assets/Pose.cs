namespace Ferrowind.Engine.Assets;

/// Where an object stands below its parent.
public record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly Pose Rest = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// Blend is expected in 0..1.
    public static Pose Mix(in Pose a, in Pose b, float blend) =>
        new(Vector3.Lerp(a.Position, b.Position, blend), Quaternion.Lerp(a.Rotation, b.Rotation, blend), Vector3.Lerp(a.Scale, b.Scale, blend));
}
