/*
 * Keeps the actions of the back button, and tells a guest that he is kicked.
 */
namespace Prototype.NetworkLobby;

public sealed partial class LobbyManager
{
    /// What the lobby's own button leads back from.
    Action? backDelegate;

    public void SetBackButtonDelegate(Action action, bool clearFirst) => backDelegate = clearFirst ? action : backDelegate + action;

    public void GoBackButton()
    {
        backDelegate?.Invoke();
        // The actions serve one press: the next does nothing unless new ones are set.
        backDelegate = null;
    }

    public void KickPlayer(LanConnection guest) => Send(guest, MsgKicked);
}
