namespace Ferrowind;

/// Flies through an arena to look at it from anywhere: a tool for those who build one. F12 changes between it and the scene's own camera,
/// E and Q rise and sink, M brings an object here.
public sealed class CameraFly : Component
{
    const float StepsPerSecond = 60, RisingShare = 0.5f;

    public float flySpeed = 0.5f, accelerationRatio = 1, slowDownRatio = 0.5f;
    public SceneObject defaultCam = null!;
    public Transform? playerObject;

    bool isEnabled;

    protected override void OnStart() => Object.Get<Camera>()!.Enabled = false;

    protected override void OnFrame()
    {
        if (Input.KeyPressed(Key.F12)) Switch();
        if (Input.KeyPressed(Key.M) && playerObject != null) playerObject.Position = Transform.Position;
        if (!isEnabled) return;
        float rise = Input.KeyHeld(Key.E) ? RisingShare : Input.KeyHeld(Key.Q) ? -RisingShare : 0;
        Transform.Position += (Transform.Forward * Input.Axis("Vertical") + Transform.Right * Input.Axis("Horizontal")
            + Transform.Up * rise) * (Speed * Time.Delta * StepsPerSecond);
    }

    float Speed => flySpeed * (Input.KeyHeld(Key.LeftShift) ? accelerationRatio : 1) * (Input.KeyHeld(Key.LeftCtrl) ? slowDownRatio : 1);

    void Switch()
    {
        isEnabled = !isEnabled;
        if (isEnabled) (Transform.Position, Transform.Rotation) = (defaultCam.Transform.Position, defaultCam.Transform.Rotation);
        defaultCam.Active = !isEnabled;
        Object.Get<Camera>()!.Enabled = isEnabled;
    }
}
