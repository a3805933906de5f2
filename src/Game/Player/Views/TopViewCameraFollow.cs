namespace Ferrowind;

/// Looks straight down on the map: follows the player or whom he watches, or goes where the sticks push it.
public sealed partial class TopViewCameraFollow : MonobehaviorBase
{
    const float SameHeight = 0.01f, RoamingFactor = -6, SteeringFactor = 2.5f, Eyes = 3, Highest = 40, BelowRoof = 0.1f;

    public Transform? target;
    public Camera camera2D = null!;
    public float positionSmoothTime = 0.3f, rotationSpeed = 1, navigationSpeed = 2;

    Vector3 _velocity;
    bool _isNavigationTurnedOn, _isSpectatorMode;
    float usualNear;
    int roofs;

    protected override void OnStart()
    {
        (usualNear, roofs) = (camera2D.Near, LayerHolder.RayMask("visibility"));
        SetOrthographicSize(CameraManager.Instance?.orthographicSizeOf2DCam ?? camera2D.OrthographicSize);
        camera2D.Background = World.Atmosphere.Fog;
        GameManager.gameRestart += GameRestart;
    }

    protected override void OnDestroy() => GameManager.gameRestart -= GameRestart;

    protected override void OnLateFrame()
    {
        if (_isNavigationTurnedOn) LerpCameraPosition(Constants.CnCamNavHorizontalInputString, Constants.CnCamNavVerticalInputString, navigationSpeed);
        else if (GameManager.Instance?.LocalPlayer is not { } player) return;
        else if (player.IsAlive() || _isSpectatorMode) Follow();
        else Roam();
    }

    public void EnableCamera(bool on)
    {
        if (on && !Object.Active && target != null) (Transform.Position, Transform.Angles, _velocity) = (Above(target), new(90, target.Angles.Y, 0), default);
        Object.Active = camera2D.Enabled = Enabled = on;
    }

    public void SetOrthographicSize(float size) => camera2D.OrthographicSize = size;
    public void AddLayerMaskToCamera(string layer) => camera2D.Mask = Utility.AddLayerToMask(camera2D.Mask, layer);
    public void RemoveLayerMaskFromCamera(string layer) => camera2D.Mask = Utility.RemoveLayerFromMask(camera2D.Mask, layer);

    public void ChangeSpectatorCameraTargetPlayer()
    {
        if (CameraManager.Instance?.GetSpectatorTarget() is not { } watched) return;
        (_isSpectatorMode, target) = (true, watched.Transform);
        Transform.Position = Above(target);
    }

    public void GameRestart() => (_isSpectatorMode, target) = (false, GameManager.Instance?.LocalPlayer?.Transform);
    public void OnPlayerRespawn() => GameRestart();

    /// Draws the map along with the sticks; a negative speed moves the eye instead.
    public void LerpCameraPosition(string horizontal, string vertical, float speed)
    {
        var push = (Transform.Right * Input.Axis(horizontal) + Transform.Up * Input.Axis(vertical)) * (Constants.InputScaleFactor * speed);
        Transform.Position = FastImplementations.SmoothDamp(Transform.Position, Transform.Position - push, ref _velocity, positionSmoothTime * SteeringFactor);
    }

    void Follow()
    {
        if (target == null || CameraManager.Instance?.cameraMode != CameraMode.TopView) return;
        var above = Above(target);
        if (MathF.Abs(target.Position.Y - above.Y) > SameHeight)
            Transform.Position = FastImplementations.SmoothDamp(Transform.Position, above, ref _velocity, positionSmoothTime);
        TurnBy(Utility.ShortestTurn(Transform.Angles.Y, target.Angles.Y));
        camera2D.Near = Physics.CastRay(target.Position + Vector3.UnitY * Eyes, Vector3.UnitY, Highest, roofs, out var roof)
            ? Transform.Position.Y - roof.Point.Y + BelowRoof : usualNear; // cuts off whatever he stands under
    }

    Vector3 Above(Transform place) => place.Position with { Y = Transform.Position.Y };

    /// The dead look round by themselves until they watch somebody.
    void Roam()
    {
        LerpCameraPosition(Constants.CnHorizontalInputString, Constants.CnVerticalInputString, navigationSpeed * RoamingFactor);
        TurnBy(Input.Axis(Constants.CnHorizontal1InputString) * Constants.InputScaleFactor);
    }

    void TurnBy(float degrees) => Transform.Angles = new(90, Transform.Angles.Y + degrees * Math.Clamp(Time.Delta * rotationSpeed, 0, 1), 0);
}
