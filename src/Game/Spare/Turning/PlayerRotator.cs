/*
 * Keeps two local rotations: a target, which the input turns, and a current one, which follows it
 * at once or smoothly. OnLateFrame moves both, but writes the result to the Transform only after
 * GiveRotationControl(true); otherwise somebody has to call ApplyRotation. RotateTowardsTarget
 * drives the same pair towards somebody, and AllowUpdateFromLateUpdate(false) keeps the input out
 * meanwhile.
 */
namespace Ferrowind;

/// Turns a player as the mouse says, if wanted smoothly, or towards somebody until he faces him.
public sealed class PlayerRotator : Component
{
    const float Facing = 1;

    public PlayerManager _playerManager = null!;
    public float speed = 10, speedTowardsPlayer = 20, rotationMultiplier = 1, rotationSpeedDecrementfactor = 1;
    public bool smoothRotation, rotateTowardsPlayer;

    Quaternion _targetLocalRotation, _currentLocalRotation;
    bool _applyRotationFromHere, _allowUpdateFromLateUpdate = true, rotationReversed;

    protected override void OnCreate() => _targetLocalRotation = _currentLocalRotation = Transform.LocalRotation;

    protected override void OnLateFrame()
    {
        if (!_allowUpdateFromLateUpdate || !_playerManager.IsLocalPlayer() || !_playerManager.IsAlive()) return;
        _targetLocalRotation *= Orientation.FromAngles(new(0,
            Input.Axis(Constants.CnHorizontal1InputString) * PlayerRotation.Sensitivity * rotationMultiplier, 0));
        // A call of RotateTowardsTarget since the last such frame divides the speed: 10 with a
        // factor of 2 gives 5. At the default factor of 1 nothing changes.
        RotatePlayer(_targetLocalRotation, rotationReversed ? speed / rotationSpeedDecrementfactor : speed, slerp: true);
        if (_applyRotationFromHere) ApplyRotation();
        rotationReversed = false;
    }

    public void RotatePlayer(Quaternion target, float smoothSpeed, bool slerp)
    {
        // At speed 10 a frame of 0.02 seconds covers 0.2 of the way. The cap at 1 keeps a long
        // frame from turning past the target.
        float share = MathF.Min(1, Time.Delta * smoothSpeed);
        _currentLocalRotation = !smoothRotation ? target
            : slerp ? Quaternion.Slerp(_currentLocalRotation, target, share) : Quaternion.Lerp(_currentLocalRotation, target, share);
    }

    public void ApplyRotation() => Transform.LocalRotation = _currentLocalRotation;

    /// The mouse takes over again as soon as he faces the target.
    public void RotateTowardsTarget(Transform target)
    {
        // Set even when rotateTowardsPlayer is off; the call then does no more than slow the next
        // turn by input.
        rotationReversed = true;
        if (!rotateTowardsPlayer) return;
        var way = Utility.HorizontalVector(target.Position - Transform.Position);
        if (FastImplementations.Angle(Vector3.Transform(Vector3.UnitZ, _currentLocalRotation), way) <= Facing)
        {
            _allowUpdateFromLateUpdate = true;
            return;
        }
        RotatePlayer(Orientation.Towards(way, Vector3.UnitY), speedTowardsPlayer, slerp: true);
        // The input goes on from where this turn has come to, instead of pulling him back to the
        // old target.
        _targetLocalRotation = _currentLocalRotation;
    }

    public void GiveRotationControl(bool give) => _applyRotationFromHere = give;
    public void AllowUpdateFromLateUpdate(bool allow) => _allowUpdateFromLateUpdate = allow;
}
