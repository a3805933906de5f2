using Prototype.NetworkLobby;

namespace Ferrowind;

/// Hears of each player who has come from the lobby into the match.
public abstract class LobbyHook : Component
{
    /// As often as the host has pressed "play", all players of the lobby.
    public int totalReadyplayer;

    public abstract void OnLobbyServerSceneLoadedForPlayer(LobbyManager manager, SceneObject lobbyPlayer, SceneObject gamePlayer);
}
