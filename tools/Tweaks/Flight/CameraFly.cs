using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind.Tools;

/// Leaves the player and flies through the match, to look at it from anywhere. F12 takes off and comes back, the mouse looks around, the arrow keys
/// move, E and Q rise and sink, Shift is faster and Ctrl slower, M brings the player here.
public sealed class CameraFly : Component
{
    const float StepsPerSecond = 60, RisingShare = 0.5f;

    /// Above the display of the match, below the knobs.
    const int Order = 45;

    public float flySpeed = 0.25f, accelerationRatio = 4, slowDownRatio = 0.25f;

    /// All that is there only while it flies.
    SceneObject eye = null!;

    static Transform? playerObject => GameManager.Instance?.LocalPlayer?.Transform;

    public static CameraFly Build() => SceneObject.Build(() => new SceneObject("Flight").Add<CameraFly>(flight =>
    {
        var eye = flight.eye = new SceneObject("Eye", flight.Transform) { Active = false };
        eye.Add<Camera>(camera => camera.Order = int.MaxValue);
        eye.Add<playerrotate>();
        eye.Add<camerarotate>();
        eye.Add<BasicInputExample>();
        var rest = FullScreen("PlayerRests", Order, eye.Transform).Object;
        rest.Add<Blocks>();
        rest.Add<LookArea>(area => (area.XAxis, area.YAxis) = ("Mouse X", "Mouse Y"));
    }));

    protected override void OnFrame()
    {
        if (Input.KeyPressed(Key.F12)) Switch();
        if (!eye.Active) return;
        if (Input.KeyPressed(Key.M) && playerObject is { } player) player.Position = eye.Transform.Position;
        float rise = Input.KeyHeld(Key.E) ? RisingShare : Input.KeyHeld(Key.Q) ? -RisingShare : 0;
        var way = eye.Transform.Forward * Input.Axis("Vertical") + eye.Transform.Right * Input.Axis("Horizontal") + Vector3.UnitY * rise;
        eye.Transform.Position += way * (Speed * Time.Delta * StepsPerSecond);
    }

    float Speed => flySpeed * (Input.KeyHeld(Key.LeftShift) ? accelerationRatio : 1) * (Input.KeyHeld(Key.LeftCtrl) ? slowDownRatio : 1);

    /// It starts where one looks from.
    void Switch()
    {
        if (!eye.Active && Camera.Main is { } defaultCam)
        {
            (eye.Transform.Position, eye.Transform.Rotation) = (defaultCam.Transform.Position, defaultCam.Transform.Rotation);
            eye.Get<Camera>()!.FieldOfView = defaultCam.FieldOfView;
        }
        eye.Active = !eye.Active;
    }
}
