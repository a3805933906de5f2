/*
 * Links the buttons of the LAN menu to the lobby, and copies what the host has chosen into
 * StartData.
 */
namespace Ferrowind;

public sealed partial class LobbyMainMenu
{
    public InputField? gameName;
    public Dropdown? mazeDropDownList;

    public void OnGameGoingToStart() => Object.Active = false;
    public void OnClickHost() => Lobby.StartHostRequested();
    public void OnClickDedicated() => Lobby.StartServer();

    public void SetDataOnHost()
    {
        // Without a dropdown the former maze name stays.
        if (mazeDropDownList is { } mazes) StartData.Instance.gameStartData.MazeName = mazes.Options[mazes.Value];
        if (gameName is { } name) StartData.Instance.broadcastData.gameName = name.Value;
    }

    public void OnShowServer()
    {
        // Ends whatever discovery was doing before it listens anew.
        Lobby.discovery.StopBroadcastOrReceiving();
        Lobby.discovery.StartReceivingBroadcast();
        // Added to what the back button does already, not put in its place.
        Lobby.SetBackButtonDelegate(Lobby.discovery.StopBroadcastOrReceiving, clearFirst: false);
    }
}
