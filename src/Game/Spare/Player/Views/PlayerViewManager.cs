namespace Ferrowind;

public sealed partial class PlayerViewManager
{
    /// Shows and hides nothing, and tells nobody.
    public void SetDefaultCharacter() => currentActiveCharacter = fpsCharacter;

    public void ToggleCharacter()
    {
        if (!_canChangeView) return;
        if (currentActiveCharacter == fpsCharacter) SwitchToThirdPersonCharacter();
        else SwitchToFPSCharacter();
    }
}
