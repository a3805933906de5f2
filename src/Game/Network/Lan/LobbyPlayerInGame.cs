using Ferrowind;

namespace Prototype.NetworkLobby;

/// Tells in a player's row whether he is ready.
public sealed class LobbyPlayerInGame : Component
{
    public Text readyText = null!;

    protected override void OnEnable() => OnReadyClicked(Object.Get<LobbyPlayer>()!.IsReady);

    public void OnReadyClicked(bool isReady) => (readyText.Value, readyText.Colour) = isReady ? ("Ready", Skin.Green) : ("Not Ready", Skin.Quiet);
}
