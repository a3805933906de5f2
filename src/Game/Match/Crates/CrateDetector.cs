namespace Ferrowind;

/// Shows from some way off what a crate holds.
public sealed class CrateDetector : NearCrate
{
    const float HalfView = 25;

    public SceneObject crateCanvas = null!;
    public CrateManager manager = null!;

    bool isSeen;
    int whatHides;

    /// The player reads the list of what is inside, and the picture would stand in his line of fire.
    public bool IsListed
    {
        get;
        set
        {
            field = value;
            Show(IsNear);
        }
    }

    protected override void OnCreate() => whatHides = LayerHolder.RayMask("visibility");

    protected override void OnFrame()
    {
        if (isSeen || !IsNear || !IsListed && !IsBeforeEyes) return;
        isSeen = true;
        manager.TellSeen();
    }

    protected override void Show(bool isNear)
    {
        isSeen = false;
        if (crateCanvas != null) crateCanvas.Active = isNear && !IsListed;
    }

    bool IsBeforeEyes => GameManager.Instance?.CurrentPlayerCamera is { } eye
        && FastImplementations.Angle(eye.Forward, crateCanvas.Transform.Position - eye.Position) < HalfView
        && !Physics.CastLine(eye.Position, crateCanvas.Transform.Position, whatHides, out _);
}
