namespace Ferrowind;

/// Joins the interface to what it shows, once: the same interface serves all matches and menus.
public sealed class StartScreenUIEventRegister : Component
{
    bool _isRegistrationDone;

    public void LateStartMethod()
    {
        RegisterMethods();
        _isRegistrationDone = true;
    }

    public void RegisterMethods()
    {
        GameModeManager.Instance?.RegisterGameModeInitializationCallback(AssignMethodsForGameMode, true);
        DataManager.Instance.propertyValueChanged += MainMenuManager.Instance.mainMenuHeading.ValueChanged;
    }

    public void UnregisterMethods()
    {
        GameModeManager.Instance?.RegisterGameModeInitializationCallback(AssignMethodsForGameMode, false);
        if (DataManager.Instance != null) DataManager.Instance.propertyValueChanged -= MainMenuManager.Instance.mainMenuHeading.ValueChanged;
    }

    /// The rules of the match drive its clock, and what the dead see.
    public void AssignMethodsForGameMode()
    {
        var display = MainMenuManager.Instance.inGamePlayui;
        GameModeManager.Instance?.AssignMethods(display.StartRoundTimeCountDown, display.EnableRespawningUI);
    }

    protected override void OnDestroy()
    {
        if (_isRegistrationDone) UnregisterMethods();
    }
}
