namespace Ferrowind;

/// The way out of a survival match: leaves that slide or swing open together.
public sealed class GateController : MonobehaviorBase
{
    public float timeToOpen = 2;
    public string gateOpenSoundName = "";

    /// Each leaf with how far it slides and turns, in its own axes.
    public List<(Transform Leaf, Vector3 Slides, float Turns)> leaves = [];

    readonly List<(Transform Leaf, Vector3 Place, Vector3 Angles)> closed = [];

    public bool isOpen { get; private set; }

    protected override void OnStart()
    {
        foreach (var (leaf, _, _) in leaves) closed.Add((leaf, leaf.LocalPosition, leaf.LocalAngles));
        GameManager.gameRestart += CloseGate;
    }

    protected override void OnDestroy() => GameManager.gameRestart -= CloseGate;

    public void OpenGate()
    {
        if (isOpen) return;
        isOpen = true;
        AudioManager.Instance.Live()?.PlaySFX(gateOpenSoundName, Transform, 1);
        foreach (var (leaf, slides, turns) in leaves)
        {
            if (slides != default) Tweens.MoveLocal(leaf, leaf.LocalPosition + slides, timeToOpen).Ease(Ease.QuadInOut);
            if (turns != 0) Tweens.TurnLocal(leaf, leaf.LocalAngles + new Vector3(0, turns, 0), timeToOpen).Ease(Ease.QuadInOut);
        }
    }

    public void CloseGate()
    {
        isOpen = false;
        foreach (var (leaf, place, angles) in closed)
        {
            Tweens.CancelAll(leaf.Object);
            (leaf.LocalPosition, leaf.LocalAngles) = (place, angles);
        }
    }
}
