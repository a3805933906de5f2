/*
 * Connects the lobby's buttons to LobbyManager and copies the host's choices into StartData.
 */
using Prototype.NetworkLobby;

namespace Ferrowind;

/// A plain way to host a local game, or to join one by its address.
public sealed class LobbyMainMenu : Component
{
    public InputField gameName = null!;
    public Dropdown mazeDropDownList = null!;

    /// <summary>
    /// The lobby manager must exist before any button uses it.
    /// </summary>
    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    public void OnGameGoingToStart() => Object.Active = false;
    public void OnClickHost() => Lobby.StartHostRequested();

    public void SetDataOnHost()
    {
        // The dropdown's value serves as an index into its options.
        StartData.Instance.gameStartData.MazeName = mazeDropDownList.Options[mazeDropDownList.Value];
        StartData.Instance.broadcastData.gameName = gameName.Value;
    }

    public void OnShowServer()
    {
        // Whatever discovery was doing is stopped before it starts to listen.
        Lobby.discovery.StopBroadcastOrReceiving();
        Lobby.discovery.StartReceivingBroadcast();
    }

    public void OnHostConnectButton(string address)
    {
        // StartClientRequested takes no address, so it is set first.
        Lobby.Address = address;
        Lobby.StartClientRequested();
    }
}
