namespace Ferrowind;

/// The menu within a match. Who leaves a running round is asked first.
public sealed class OptionMenuPanel : Component
{
    public SceneObject warningPopup = null!;

    static InGamePlayUi Hud => InGamePlayUi.Instance;

    protected override void OnDisable() => warningPopup.Active = false;

    public void Open()
    {
        Object.Active = true;
        AudioManager.Instance.PlaySFX(Constants.OkAndSaveString);
    }

    public void OnContinueButtonClicked() => Object.Active = false;

    public void OnSettingsButtonClicked()
    {
        MainMenuManager.Instance.mainMenuHeading.OnSettingButtonPressed();
        Object.Active = false;
    }

    public void OnExitButtonClicked()
    {
        var hub = MainMenuManager.Instance;
        bool isPlaying = Hud.Object.ActiveInHierarchy || Hud.respawningUiPanel.Object.ActiveInHierarchy;
        if (isPlaying && !hub.scoreboardPanel.Object.ActiveInHierarchy) warningPopup.Active = true;
        else Leave();
    }

    public void OnWarningExitButtonClicked()
    {
        Hud.exitFromDidNotClaim = true;
        Leave();
    }

    void Leave()
    {
        Hud.OnDisconnectButton();
        Object.Active = false;
    }
}
