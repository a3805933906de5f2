/*
 * Answers an invitation to a private room. Accepting sets the room type and mode, then joins at
 * once from the lobby, or else goes online and leaves the join to JoinedButtonAction.
 */
namespace Ferrowind;

/// An invitation into somebody's room.
public sealed class JoinButton : Component
{
    public string roomname = "", id = "", playmode = "", regionCode = "";
    public bool isFBRequest;

    static NetworkManager Network => NetworkManager.Instance;

    /// Goes online first, if need be.
    public void YesButtonClicked()
    {
        Session.Instance.roomtype = RoomType.Private;
        Network.IsPlay = true;
        MainMenuManager.Instance.SetGameMode(playmode);
        if (World.Rooms.InLobby)
        {
            JoinedButtonClicked();
            return;
        }
        // Set before going online, so that it is in place when the connection is ready.
        Network.JoinedButtonAction = JoinedButtonClicked;
        // "EU" and "eu" both give eu; text that names no region gives none.
        MainMenuManager.Instance.OnMultiplayerButtonPressAction(Enum.TryParse(regionCode, ignoreCase: true, out CloudRegionCode region)
            ? region : CloudRegionCode.none);
    }

    public void JoinedButtonClicked()
    {
        // Without the flag, a room and an id nothing happens, and the invitation stays.
        if (!isFBRequest || roomname == "" || id == "") return;
        Network.IsPlay = true;
        Network.JoinInvitedRoom(roomname);
        Object.Destroy();
    }

    public void NoButtonClicked() => OnDeclineButtonClicked();

    public void OnDeclineButtonClicked()
    {
        if (isFBRequest) Object.Destroy();
    }
}
