namespace Ferrowind;

/// Looks straight down on the map and follows the player, or whom he watches.
public sealed class TopViewCameraFollow : MonobehaviorBase
{
    public Transform? target;
    public Camera camera2D = null!;
    public float positionSmoothTime = 0.3f, rotationSpeed = 1;

    Vector3 _velocity;

    protected override void OnStart()
    {
        camera2D.OrthographicSize = CameraManager.Instance?.orthographicSizeOf2DCam ?? camera2D.OrthographicSize;
        GameManager.gameRestart += GameRestart;
    }

    protected override void OnDestroy() => GameManager.gameRestart -= GameRestart;

    protected override void OnLateFrame()
    {
        if (target == null || CameraManager.Instance?.cameraMode != CameraMode.TopView) return;
        Transform.Position = FastImplementations.SmoothDamp(Transform.Position, target.Position with { Y = Transform.Position.Y }, ref _velocity, positionSmoothTime);
        float yaw = Transform.Angles.Y + Utility.ShortestTurn(Transform.Angles.Y, target.Angles.Y) * Math.Clamp(Time.Delta * rotationSpeed, 0, 1);
        Transform.Angles = new(90, yaw, 0);
    }

    public void EnableCamera(bool on) => Object.Active = camera2D.Enabled = Enabled = on;

    public void ChangeSpectatorCameraTargetPlayer()
    {
        if (CameraManager.Instance?.GetSpectatorTarget() is not { } watched) return;
        target = watched.Transform;
        Transform.Position = target.Position with { Y = Transform.Position.Y };
    }

    public void GameRestart() => target = GameManager.Instance?.LocalPlayer?.Transform;
    public void OnPlayerRespawn() => GameRestart();
}
