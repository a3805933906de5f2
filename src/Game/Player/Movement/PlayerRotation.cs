namespace Ferrowind;

/// Turns the player as the mouse says, and a little towards the enemy in his sight.
public sealed class PlayerRotation : MonobehaviorBase
{
    const float BotTurnSpeed = 5, LeastMouseSensitivity = 0.5f;

    public float speedOfAttraction = 10, rotationMultiplier = 1;
    public PlayerManager playerManager = null!;
    public PlayerVerticalRotation? playerVerticalRotation;

    Transform? _targetPlayer;
    [NotCopied] AimHeight? heightFromAbove;

    /// Degrees that one unit of the mouse turns in this frame. The lowest step is slow, but it turns.
    public static float Sensitivity =>
        MathF.Max(LeastMouseSensitivity, DataManager.Instance.Gamedata.gameSettings.mouseSensitivity) * Constants.InputScaleFactor * World.Current.Time.Delta;

    public void SetTargetPlayer(Transform? target) => _targetPlayer = target;

    /// How a bot turns: on towards a heading that differs by so many degrees.
    public void ApplyRotation(float yRot) => Transform.Angles = new(0, Transform.Angles.Y + yRot * MathF.Min(1, Time.Delta * BotTurnSpeed), 0);

    protected override void OnLateFrame()
    {
        if (!playerManager.playerId.IsLocalPlayer() || !playerManager.IsAlive()) return;
        float sensitivity = Sensitivity * rotationMultiplier;
        float yaw = Transform.Angles.Y + Input.Axis(Constants.CnHorizontal1InputString) * sensitivity;
        if (_targetPlayer != null)
        {
            var towards = _targetPlayer.Position - (playerManager.AimingCamera?.Transform ?? Transform).Position;
            yaw += Utility.ShortestTurn(yaw, MathF.Atan2(towards.X, towards.Z) * 180 / MathF.PI) * Math.Clamp(speedOfAttraction * Time.Delta, 0, 1);
        }
        Transform.Angles = new(0, yaw, 0);
        if (playerVerticalRotation.Live() is not { } neck) return;
        if (CameraManager.Instance is { cameraMode: CameraMode.TopView }) neck.Look((heightFromAbove ??= new(playerManager)).Tilt());
        else neck.Turn(Input.Axis(Constants.CnVertical1InputString) * sensitivity);
    }
}
