namespace Prototype.NetworkLobby;

/// Tells in a player's row whether he is ready.
public sealed class LobbyPlayerInGame : Component
{
    public Text readyText = null!;

    protected override void OnEnable() => OnReadyClicked(Object.Get<LobbyPlayer>()!.IsReady);

    public void OnReadyClicked(bool isReady) => readyText.Value = isReady ? "Ready" : "Not Ready";
}
