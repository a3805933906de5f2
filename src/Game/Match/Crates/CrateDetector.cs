namespace Ferrowind;

/// Shows from some way off what a crate holds.
public sealed class CrateDetector : NearCrate
{
    public SceneObject crateCanvas = null!;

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

    protected override void Show(bool isNear)
    {
        if (crateCanvas != null) crateCanvas.Active = isNear && !IsListed;
    }
}
