namespace Prototype.NetworkLobby;

public sealed partial class LobbyManager
{
    public void KickPlayer(LanConnection guest) => Send(guest, MsgKicked);
}
