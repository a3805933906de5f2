namespace Ferrowind;

/// The way back from a match to the menus.
public sealed partial class MainMenuManager
{
    const float LeavingFade = 1, SecondsBeforeDashboard = 2, SecondsBeforeHiding = 1;

    /// For the way back from the tutorial: the loading screen goes when the menu is there.
    public void TutorialCompleted() => Scenes.Loaded += MainSceneLoaded;

    void MainSceneLoaded(string scene)
    {
        if (scene != Constants.MainMenuSceneName) return;
        Scenes.Loaded -= MainSceneLoaded;
        StartScreenUIManager.Instance.DisableLodingScreen(SecondsBeforeHiding);
    }

    void LeaveOfflineMatch()
    {
        ClearBackButtonDelegate();
        StartScreenUIManager.Instance.EnableLoadingScreen(true, LeaveScene, LeavingFade, LeavingFade, null, DataManager.Instance.temporaryScreen, "");
    }

    void LeaveScene()
    {
        scoreboardPanel.Object.Active = inGamePlayui.Object.Active = false;
        Scenes.Unloaded += OnSceneUnload;
        Scenes.Unload(Scenes.ActiveName);
        Utility.LoadScene(Constants.MainMenuSceneName, false);
    }

    void OnSceneUnload(string scene)
    {
        Scenes.Unloaded -= OnSceneUnload;
        Routines.After(SecondsBeforeDashboard, ShowDashboard);
    }

    void ShowDashboard()
    {
        uiCameraController.Live()?.SwitchedToDashboard();
        EnableInUi();
        EnableMainUiObjects(true);
        StartScreenUIManager.Instance.HideLoadingScreen();
    }
}
