namespace Ferrowind;

/// Lets the match settings follow those of the room.
public sealed class NetworkManagerEventRegister : Component
{
    protected override void OnEnable() => NetworkManager.Instance.gameStartDataReceived += StartData.Instance.OnGameStartDataReceived;

    protected override void OnDisable()
    {
        if (NetworkManager.Instance.Live() is { } network) network.gameStartDataReceived -= StartData.Instance.OnGameStartDataReceived;
    }
}
