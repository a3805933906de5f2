namespace Ferrowind;

public sealed partial class ScaleRelativeToCamera
{
    /// From a plane, which lies so far from the world's centre.
    public static float GetDistanceToPoint(Vector3 normal, float distance, Vector3 point) => Vector3.Dot(normal, point) + distance;
}
