namespace Ferrowind;

/// Lets the list of games near by hear what the discovery finds.
public sealed class NetworkDiscoveryEventRegister : Component
{
    MyNetworkDiscovery Discovery => Object.Get<MyNetworkDiscovery>()!;

    protected override void OnEnable() => Discovery.onServerDetected += UiManager.instance.lanJoinGamePanel.OnServerDetected;

    protected override void OnDisable()
    {
        if (UiManager.instance.Live() is { } panels) Discovery.onServerDetected -= panels.lanJoinGamePanel.OnServerDetected;
    }
}
