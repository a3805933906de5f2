namespace Ferrowind;

/// A web service, and the key that it shares with the game.
public sealed class Server : Component
{
    static readonly WorldValue<Server?> instance = new();

    public string serverURL = "", cryptoKey = "";

    public static Server? Instance => instance.Value.Live();

    protected override void OnCreate() => instance.Value = Instance ?? this;
}
