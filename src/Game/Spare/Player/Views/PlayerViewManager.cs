namespace Ferrowind;

public sealed partial class PlayerViewManager
{
    public void ToggleCharacter()
    {
        if (!_canChangeView) return;
        if (currentActiveCharacter == fpsCharacter) SwitchToThirdPersonCharacter();
        else SwitchToFPSCharacter();
    }
}
