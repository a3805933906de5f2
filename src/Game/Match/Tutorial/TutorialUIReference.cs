namespace Ferrowind;

/// Tells who copies a template which button on it to listen to.
public sealed class TutorialUIReference : Component
{
    public Button refrenceButton = null!;
}
