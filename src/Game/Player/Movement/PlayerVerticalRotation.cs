namespace Ferrowind;

/// Tilts the player's view; almost straight up and down is the end.
public sealed class PlayerVerticalRotation : MonobehaviorBase
{
    public float maxVerticalLimit = 81, minVerticalLimit = -81;
    public PlayerManager playerManager = null!;

    float _cummulativeAngle;

    public void LookLevel() => Look(0);

    /// Positive looks down.
    public void Look(float angle) => Turn(_cummulativeAngle - angle);

    /// Positive looks up.
    public void Turn(float by)
    {
        _cummulativeAngle = Math.Clamp(_cummulativeAngle - by, minVerticalLimit, maxVerticalLimit);
        Transform.LocalRotation = Orientation.FromAngles(new(_cummulativeAngle, 0, 0));
        playerManager.fpsController.Live()?.PlaceEyes();
        playerManager.SetVerticalRotationForThirdPersonPlayer(_cummulativeAngle);
    }
}
