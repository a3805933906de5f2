namespace Ferrowind;

/// The ways from the menus to matches online.
public sealed partial class MainMenuManager
{
    const float OnlineFade = 0.5f;

    /// Into any match of the chosen mode, or a new one that others may join.
    public void OnQuickPlayButtonClicked()
    {
        if (!CanGoOnline(CloudRegionCode.none)) return;
        var network = NetworkManager.Instance;
        network.IsQuickJoin = true;
        network.QuickJoinButtonAction = UiManager.instance.onlineCreateJoinPanel.OnQuickPlayButtonClicked;
        OnMultiplayerButtonPressAction(CloudRegionCode.none);
    }

    /// To the custom rooms, at first for the mode of the play panel.
    public void OnMultiplayerButtonPressed()
    {
        SetGameMode(SelectGameMode.ChosenMode);
        OnMultiplayerButtonPressAction(CloudRegionCode.none);
    }

    public void OnMultiplayerButtonPressAction(CloudRegionCode region)
    {
        if (!CanGoOnline(region)) return;
        CheckRegionCodeInUI(region, UiManager.instance.onlineCreateJoinPanel.regionCode);
        StartScreenUIManager.Instance.EnableLoadingScreen(true, GoOn, OnlineFade, OnlineFade, null, DataManager.Instance.temporaryScreen, "");

        void GoOn()
        {
            PrefabManager.Instance.LoadPlayerPrefab();
            if (World.Rooms.InLobby) NetworkManager.Instance.RunQueuedActions();
            else if (!World.Rooms.Connected) PhotonLauncher.Instance.Connect(region);
        }
    }

    /// The lobby is joined, and the menu no longer needed.
    public void OnlineMultiplayerButtonFader()
    {
        if (OnlineScreens.IsOpen) return;
        LeavePlace();
        SetBackButtonPressEvent(EnableInUi, clearAll: true);
    }

    public void SetGameMode(string name)
    {
        GameModeManager.Instance?.SetGameMode(name);
        Session.Instance.gametype = GameModeManager.GetGameModeBy(name);
    }

    /// Says so when there is no way.
    public bool CanGoOnline(CloudRegionCode region)
    {
        if (PhotonLauncher.Instance.CanReach(region)) return true;
        StartGameUI.Instance.ShowInternetPopup(null, autoInit: false, enableExit: false, Constants.showInternetDefualt);
        return false;
    }
}
