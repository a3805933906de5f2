/*
 * On start, ties the LobbyManager of the same object to the menu panels, and lets the loading of
 * the main menu destroy it.
 */
using Ferrowind;

namespace Prototype.NetworkLobby;

/// Joins the lobby to its panels, which are older and outlive it.
public sealed class LobbyManagerEventRegister : Component
{
    [NotCopied] LobbyManager lobby = null!;

    protected override void OnStart()
    {
        lobby = Object.Get<LobbyManager>()!;
        var panels = UiManager.instance;
        lobby.lobbyPlayerList = panels.lanPlayerListPanel.playerList;
        lobby.gameIsGoingToStart += panels.lanPlayerListPanel.OnGameIsGoingToStart;
        lobby.clientDisconnected += panels.lanCreateJoinPanel.OnClientDisconnected;
        lobby.gameStartDataReceived += StartData.Instance.OnGameStartDataReceived;
        panels.mainmenu.mainMenuLoaded += lobby.DestroyLobbyManager;
    }

    protected override void OnDestroy()
    {
        // The menu outlives the lobby and would go on calling it. The lobby is still null if
        // OnStart never ran.
        if (UiManager.instance.Live() is { } panels && lobby is not null) panels.mainmenu.mainMenuLoaded -= lobby.DestroyLobbyManager;
    }
}
