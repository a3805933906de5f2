/*
 * Measures angles and headings without keeping state. Signed angles take their size from Angle and
 * their sign from a cross product, as the size alone can't tell left from right. ShortestTurn
 * gives -180 up to just under 180: from 350 to 10 it is 20.
 */
using static Ferrowind.FastImplementations;

namespace Ferrowind;

public static partial class Utility
{
    public static Vector3 HorizontalVector(Vector3 v) => v with { Y = 0 };

    /// A direction without any negative part.
    public static Vector3 GetRandomDirection()
    {
        var random = World.Current.Random;
        return GetNormalize(new Vector3(random.Range(0f, 1f), random.Range(0f, 1f), random.Range(0f, 1f)));
    }

    /// Positive when the target lies to the right.
    public static float LookAtAngle(Vector3 fromPosition, Vector3 fromForward, Vector3 toPosition)
    {
        var towards = GetNormalize(toPosition - fromPosition);
        float angle = Angle(fromForward, towards);
        // Facing +Z with the target at +X, the cross product points up and the angle stays
        // positive.
        return Cross(fromForward, towards).Y < 0 ? -angle : angle;
    }

    /// <summary>
    /// Heights are dropped first, so a target uphill counts as if it were level.
    /// </summary>
    public static float LookAtAngleHorizontal(Vector3 fromPosition, Vector3 fromForward, Vector3 toPosition) =>
        LookAtAngle(HorizontalVector(fromPosition), HorizontalVector(fromForward), HorizontalVector(toPosition));

    public static float AngleAroundAxis(Vector3 dirA, Vector3 dirB, Vector3 axis)
    {
        // Only the parts across the axis count; turning the axis round flips the sign.
        dirA -= Project(dirA, axis);
        dirB -= Project(dirB, axis);
        float angle = Angle(dirA, dirB);
        return Dot(axis, Cross(dirA, dirB)) < 0 ? -angle : angle;
    }

    /// From one heading to another the short way round, in degrees.
    public static float ShortestTurn(float from, float to) => ((to - from) % 360 + 540) % 360 - 180;
}
