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
        network.QuickJoinButtonAction = () =>
        {
            Session.Instance.roomtype = RoomType.Public;
            network.QuickPlay();
        };
        OnMultiplayerButtonPressAction(CloudRegionCode.none);
    }

    public void OnMultiplayerButtonPressed() => OnMultiplayerButtonPressAction(CloudRegionCode.none);

    public void OnMultiplayerButtonPressAction(CloudRegionCode region)
    {
        if (!CanGoOnline(region)) return;
        StartScreenUIManager.Instance.EnableLoadingScreen(true, null, OnlineFade, OnlineFade, null, DataManager.Instance.temporaryScreen, "");
        PrefabManager.Instance.LoadPlayerPrefab();
        if (World.Rooms.InLobby) NetworkManager.Instance.RunQueuedActions();
        else if (!World.Rooms.Connected) PhotonLauncher.Instance.Connect(region);
    }

    /// The lobby is joined, and the menu no longer needed.
    public void OnlineMultiplayerButtonFader() => SetBackButtonPressEvent(EnableInUi, clearAll: true);

    static bool CanGoOnline(CloudRegionCode region)
    {
        if (PhotonLauncher.Instance.CanReach(region)) return true;
        StartGameUI.Instance.ShowInternetPopup(null, autoInit: false, enableExit: false, Constants.showInternetDefualt);
        return false;
    }
}
