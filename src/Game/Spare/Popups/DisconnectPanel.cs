namespace Ferrowind;

/// Asks before one leaves the others.
public sealed class DisconnectPanel : Component
{
    public void EnableUI() => Object.Active = true;
    public void DisableUI() => Object.Active = false;
    public void OnContinueButtonClicked() => DisableUI();

    public void OnDisconnectButtonClicked()
    {
        MainMenuManager.Instance.BackButtonPressed(useFader: false, clearAll: true);
        DisableUI();
    }
}
