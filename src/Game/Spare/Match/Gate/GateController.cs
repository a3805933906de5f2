/*
 * Turns the gate about the vertical axis in a routine, frame by frame.
 */
namespace Ferrowind;

public sealed partial class GateController
{
    /// Turns the whole gate; no style uses it.
    public IEnumerator<Wait> RotateGate(float angle)
    {
        var currentRotation = Transform.Rotation;
        // The sign is reversed: 90 degrees becomes a quarter turn of -90.
        var targetRotation = currentRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -float.DegreesToRadians(angle));
        for (float elapsed = 0; elapsed < timeToOpen; elapsed += Time.Delta)
        {
            Transform.Rotation = Quaternion.Slerp(currentRotation, targetRotation, elapsed / timeToOpen);
            yield return Wait.NextFrame;
        }
        // The loop ends before a full share, so the exact end is set here.
        Transform.Rotation = targetRotation;
    }
}
