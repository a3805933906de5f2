/*
 * Answers questions of distance and sight, and turns bones towards a look direction. Line casts
 * and random directions use World.Current, so their results depend on the world that is current at
 * the call.
 */
using static Ferrowind.FastImplementations;

namespace Ferrowind;

public static partial class Utility
{
    /// Any direction, up and down included.
    public static Vector3 RandomHorizontalDirection() => Vector3.Normalize(Vector3.Transform(Vector3.UnitY, World.Current.Random.Rotation()));

    /// <summary>
    /// The length of the cross product is the distance only for a direction of length 1. It
    /// measures to the whole line, also behind the origin.
    /// </summary>
    public static float DistanceToRay(Ray ray, Vector3 point) => GetMagnitude(Cross(ray.Direction, point - ray.Origin));
    /// <summary>
    /// The distance is written even when the answer is false, and a point exactly at the range
    /// counts as within.
    /// </summary>
    public static bool WithinRange(Vector3 from, Vector3 to, float range, out float distance) => (distance = Distance(from, to)) <= range;

    public static bool OnScreen(Camera? camera, Renderer? renderer, Vector3 worldPosition, out Vector3 screenPosition)
    {
        // Callers get a zero position when something is missing or the renderer isn't seen.
        screenPosition = default;
        if (camera == null || renderer == null || !renderer.IsSeen) return false;
        screenPosition = camera.ToScreen(worldPosition);
        return screenPosition.Z >= 0;
    }

    /// <summary>
    /// A hit on the target itself still counts as sight, but it is compared by root, so target must
    /// be a root transform.
    /// </summary>
    public static bool InLineOfSight(Vector3 from, Transform target, Vector3 targetOffset, int layerMask) =>
        !World.Current.Physics.CastLine(from, target.Position + targetOffset, layerMask, out var hit) || hit.Object!.Root.Transform == target;

    public static bool BoundsIsHiddenBehind(Vector3 targetPosition, Camera camera, int layerMask) =>
        World.Current.Physics.CastLine(camera.Transform.Position, targetPosition, layerMask, out _);

    /// A measure of size only: the squared diagonal, rounded up.
    public static int GetBoundsVolume(Bounds bounds) => (int)MathF.Ceiling(bounds.Size.LengthSquared());

    /// Turns a bone towards a look direction, relative to a reference pose.
    public static Quaternion GetBoneLookRotationInWorldSpace(Quaternion originalRotation, Quaternion parentRotation, Vector3 worldLookDir, float amount,
        Vector3 referenceLookDir, Vector3 referenceUpDir, Quaternion relativeWorldSpaceDifference)
    {
        // The look direction moves into the parent's space, where the reference directions are
        // given.
        var lookDir = Vector3.Transform(GetNormalize(worldLookDir), Quaternion.Inverse(parentRotation));
        var horizontal = About(referenceUpDir, AngleAroundAxis(referenceLookDir, lookDir, referenceUpDir));
        // The rise is the angle between the look direction and its flattened self, about the
        // sideways axis.
        float rise = AngleAroundAxis(lookDir - Project(lookDir, referenceUpDir), lookDir, Cross(referenceUpDir, lookDir));
        // The right factor applies first: the reference direction is raised, then swung round the
        // up axis.
        var goal = Vector3.Transform(referenceLookDir, horizontal * About(Cross(referenceUpDir, referenceLookDir), rise));

        var turned = parentRotation * Orientation.Towards(goal, referenceUpDir);
        // What remains is the world turn from the reference pose to the goal.
        var delta = turned * Quaternion.Inverse(parentRotation * Orientation.Towards(referenceLookDir, referenceUpDir));
        // An amount of 0 leaves the identity, so the look direction adds no turn.
        return Quaternion.Lerp(Quaternion.Identity, delta, Clamp01(amount)) * originalRotation * relativeWorldSpaceDifference;
    }

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(GetNormalize(axis), degrees * MathF.PI / 180);
}
