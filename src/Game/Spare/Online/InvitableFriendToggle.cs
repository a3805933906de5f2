/*
 * Draws a friend's row from fields that others fill, and lets one mark him or join his room. After
 * a change to the fields SetData has to be called, for nothing else redraws a row that is already
 * shown.
 */
namespace Ferrowind;

/// A friend in a list: whether he plays, and a way into his room.
public sealed class InvitableFriendToggle : Component
{
    const string Online = "ONLINE", RoomFull = "Room Full";

    public string fname = "", url = "", statusString = "", roomName = "", gameType = "";
    public bool isGameInstalled, iWantToJoinMyFriend;
    public Toggle toggle = null!;
    public Text? statusText, playerNameText;
    public Image? onlineImage, offlineImage;
    public Colour onlineColor, offlineColor, inviteColor;

    static OnlineCreateJoinPanel Rooms => UiManager.instance.onlineCreateJoinPanel;

    protected override void OnEnable()
    {
        toggle = Object.GetBelow<Toggle>()!;
        // A row without a url isn't drawn on being shown, only by a call of SetData.
        if (url != "") SetData();
    }

    public void SetData()
    {
        // Needs both the installed game and exactly this text.
        bool isOnline = isGameInstalled && statusString == Online;
        if (playerNameText != null) playerNameText.Value = onlineImage != null ? fname : DeadInformationPanel.FirstWord(fname);
        if (onlineImage != null) onlineImage.Object.Active = isOnline;
        if (offlineImage != null) offlineImage.Object.Active = isGameInstalled && !isOnline;
        if (statusText != null)
        {
            // A missing game comes first: such a friend gets inviteColor even if his status is
            // "ONLINE".
            statusText.Colour = !isGameInstalled ? inviteColor : isOnline ? onlineColor : offlineColor;
            statusText.Object.Active = !iWantToJoinMyFriend;
            statusText.Value = statusString;
        }
        // A row for joining hides itself while there is no room. Once hidden it gets no OnEnable,
        // so SetData must be called when a room is known.
        if (iWantToJoinMyFriend && isGameInstalled) Object.Active = roomName != "";
    }

    /// Only who has the game, and isn't there to be joined, can be marked.
    public void OnToggleChanged()
    {
        if (!isGameInstalled || iWantToJoinMyFriend) toggle.Value = false;
    }

    public void OnJoinButtonClicked()
    {
        if (roomName == "") return;
        Rooms.OnGamemodeButtonClicked(gameType);
        // JoinedRoomFull goes along, to be called back for the text in this row.
        Rooms.OnJoinFriendRoom(roomName, JoinedRoomFull);
    }

    public void JoinedRoomFull()
    {
        if (statusText != null) (statusText.Colour, statusText.Value) = (Colour.White, RoomFull);
    }
}
