namespace Ferrowind;

/// Shows the page of custom rooms that fits where the player is.
public sealed class CustomRooms : Component
{
    static UiManager Panels => UiManager.instance;
    static NetworkManager Network => NetworkManager.Instance;

    protected override void OnStart()
    {
        Network.lobbyJoined += EnterLobby;
        Network.roomJoined += EnterRoom;
        Network.connectionFailed += (_, wantsRooms) =>
        {
            if (wantsRooms) Panels.onlineCreateJoinPanel.EnableInUi();
            Panels.onlineCreateJoinPanel.ShowDoors();
        };
        Network.joinFailed += Panels.onlineCreateJoinPanel.OnJoinFailed;
        Network.createFailed += Panels.onlineGameDataSetPanel.OnCreateFailed;
        OnlineRoad.Instance.returnedToRooms += Panels.onlineCreateJoinPanel.EnableInUi;
    }

    static void EnterLobby()
    {
        Panels.onlineCreateJoinPanel.ShowDoors();
        if (Network.IsQuickJoin || Network.IsPlay || OnlineScreens.IsOpen) return;
        Panels.onlineCreateJoinPanel.EnableInUi();
        StartScreenUIManager.Instance.HideLoadingScreen();
    }

    static void EnterRoom()
    {
        if (Network.IsQuickJoin) return;
        Panels.onlineCreateJoinPanel.DisableInUi();
        Panels.onlineGameDataSetPanel.DisableInUi();
        Panels.onlinePlayerListPanel.OnEnableInUI();
        StartScreenUIManager.Instance.HideLoadingScreen();
    }
}
