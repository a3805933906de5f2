namespace Ferrowind;

/// Shows from some way off what a crate holds.
public sealed class CrateDetector : NearCrate
{
    public SceneObject crateCanvas = null!;

    protected override void Show(bool isNear)
    {
        if (crateCanvas != null) crateCanvas.Active = isNear;
    }
}
