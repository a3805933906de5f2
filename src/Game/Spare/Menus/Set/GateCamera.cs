using Ferrowind;

namespace Tovrek.Ferrowind2;

/// Opens the arena's gate before it flies, and stands still until then.
public sealed class UIBackgroundCameraController : Ferrowind.UIBackgroundCameraController
{
    const float DegreesPerSecond = 4.5f;

    public GateController? gateController;

    bool hasFlown, circles;

    public UIBackgroundCameraController() => speedOfRotation = DegreesPerSecond;

    protected override void OnEnable()
    {
        if (circles) StartRotationAroundMaze();
    }

    public override void StartCameraRun()
    {
        gateController?.OpenGate();
        RunOnBezierPath1();
    }

    public override void StartRotationAroundMaze()
    {
        circles = true;
        base.StartRotationAroundMaze();
    }

    /// Only as the first flight of all.
    public override void RunOnBezierPath1()
    {
        if (!hasFlown) base.RunOnBezierPath1();
        hasFlown = true;
    }

    public override void RunOnBezierPath2()
    {
        hasFlown = true;
        base.RunOnBezierPath2();
    }
}
