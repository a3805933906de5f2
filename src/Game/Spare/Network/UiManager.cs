/*
 * Passes the buttons for making and leaving a room on to NetworkManager.
 */
namespace Ferrowind;

public sealed partial class UiManager
{
    public void OnCreateButtonClicked() => NetworkManager.Instance.CreatePrivateRoom();
    public void OnLeaveRoomButtonClicked() => NetworkManager.Instance.LeaveRoom(null);
}
