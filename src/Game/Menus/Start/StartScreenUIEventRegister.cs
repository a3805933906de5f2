namespace Ferrowind;

/// Joins the interface to what it shows, once: the same interface serves all matches and menus.
public sealed class StartScreenUIEventRegister : Component
{
    public void LateStartMethod() => RegisterMethods();

    public void RegisterMethods()
    {
        var hub = MainMenuManager.Instance;
        hub.inGamePlayui.Follow(RoundClock.Instance);
        GameModeManager.Instance?.RegisterGameModeInitializationCallback(AssignMethodsForGameMode, true);
        DataManager.Instance.propertyValueChanged += hub.mainMenuHeading.ValueChanged;
        hub.inGamePlayui.OnUpdateRoundTime += NetworkManager.Instance.UpdateRoundTime;
        HeyzapAdManager.adOpened += hub.inGamePlayui.respawningUiPanel.AdOpened;
        HeyzapAdManager.adClosed += hub.inGamePlayui.respawningUiPanel.AdClosed;
        HeyzapAdManager.adOpened += hub.scoreboardPanel.AdOpened;
        HeyzapAdManager.adClosed += hub.scoreboardPanel.AdClosed;
    }

    /// The rules of the match drive its clock, and what the dead see.
    public void AssignMethodsForGameMode() =>
        GameModeManager.Instance?.AssignMethods(RoundClock.Instance.Start, InGamePlayUi.Instance.EnableRespawningUI);
}
