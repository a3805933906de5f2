namespace Ferrowind;

/// The ground within a ring. Who walks in takes the next step; a ring that is gone counts no more.
public sealed class TutorialColliders : Component
{
    /// The step that it starts.
    public int numbers;

    protected override void OnTriggerEnter(Collider other)
    {
        if (Object.ActiveInHierarchy && other.Object.Tag == Constants.PlayerTag) TutorialManager.Instance?.tutorialGamePlay.TutorialSwitchCash(numbers);
    }
}
