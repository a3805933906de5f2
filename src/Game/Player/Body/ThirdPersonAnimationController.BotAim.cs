namespace Ferrowind;

/// A bot raises and lowers its gun itself.
public sealed partial class ThirdPersonAnimationController
{
    const float RaiseSpeed = 10, LowerSpeed = 5, Steepest = 60;

    /// Moves on towards a pitch that differs by so many degrees.
    public void AddRotation(float xRot)
    {
        float pitch = AimPitch;
        SetAimPitch(pitch + xRot * MathF.Min(1, Time.Delta * RaiseSpeed));
    }

    /// Moves on towards the horizon.
    public void ToVerticalIdentity() => SetAimPitch(AimPitch * (1 - MathF.Min(1, Time.Delta * LowerSpeed)));

    public void ResetVerticalRotation() => aimTargets.LocalRotation = Quaternion.Identity;

    float AimPitch => Utility.ShortestTurn(0, aimTargets.LocalAngles.X);

    void SetAimPitch(float pitch) => aimTargets.LocalAngles = new(Math.Clamp(pitch, -Steepest, Steepest), 0, 0);
}
