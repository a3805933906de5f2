/*
 * Moves the camera to its final height and heading in a routine, then calls Land.
 */
namespace Ferrowind;

public sealed partial class TutorialCinematicCamera
{
    public float targetHeight = 5;

    /// Another way to end: it sinks to eye level and turns to the yard.
    public IEnumerator<Wait> CinematicEffect()
    {
        var place = Transform.Position with { Y = targetHeight };
        var rotation = Orientation.FromAngles(Transform.Angles with { Y = targetRotation });
        for (float part = 0; part <= 1; part += Time.Delta / time)
        {
            // Each frame covers a share of what is left, so the movement slows near the end: 0.02
            // / 0.5 moves 4 percent.
            float share = Time.Delta / smoother;
            Transform.Position = FastImplementations.V3Lerp(Transform.Position, place, share);
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, rotation, share);
            yield return Wait.NextFrame;
        }
        Land();
    }
}
