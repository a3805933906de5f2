using Ferrowind;

namespace Prototype.NetworkLobby;

/// Tells in a player's row whether he is ready. For the lobby nobody ever is: the host just begins.
public sealed class LobbyPlayerInGame : Component
{
    public Text readyText = null!;

    protected override void OnEnable() => OnReadyClicked(false);

    public void OnReadyClicked(bool isReady) => readyText.Value = isReady ? "Ready" : "Not Ready";
}
