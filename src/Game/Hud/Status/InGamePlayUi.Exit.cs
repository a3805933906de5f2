namespace Ferrowind;

/// The way out of a match.
public sealed partial class InGamePlayUi
{
    /// The running exit ends with an advert.
    public bool exitFromDidNotClaim;

    string _gameScene = "";

    public void OnDisconnectButton()
    {
        MainMenuManager.Instance.ShowResultNow();
        OnDisconnected();
        respawningUiPanel.OnDisconnectButton();
        OnPlayerDisconnecting();
        _gameScene = Scenes.ActiveName;
        Scenes.Loaded += NewSceneLoaded;
        MainMenuManager.Instance.BackButtonPressed(useFader: false, clearAll: true);
        MainMenuManager.Instance.scoreboardPanel.StopRestartCountDown();
        DataManager.Instance.SaveGameData(true);
    }

    public void OnDisconnectFromDidNotClaim()
    {
        exitFromDidNotClaim = true;
        OnDisconnectButton();
    }

    /// The next match begins with all buttons.
    public void OnDisconnected() => reloadButton.Active = aimButton.Active = true;

    public void OnPlayerDisconnecting()
    {
        StopRoundTimeCountDown();
        MainMenuManager.Instance.ResetUsageLimits();
    }

    void NewSceneLoaded(string scene)
    {
        Scenes.Loaded -= NewSceneLoaded;
        if (Scenes.ActiveName == _gameScene) return;
        if (exitFromDidNotClaim && UpdateChecker.AdOnRoundSet) HeyzapAdManager.Instance.ViewInterstitialAd(null, null, false, "2xNotClaimed");
        exitFromDidNotClaim = false;
    }
}
