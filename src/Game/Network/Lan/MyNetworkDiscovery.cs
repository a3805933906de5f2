namespace Ferrowind;

/// Lets a match be found in the local network, or finds those of others.
public sealed class MyNetworkDiscovery : CustomNetworkDiscovery
{
    const float SecondsBeforeStart = 1;
    const int AddressPiece = 3;

    [NotCopied] RoutineHandle starting;

    /// The sender's address, and what he tells.
    public event Action<string, string>? onServerDetected;

    public void StartBroadcasting()
    {
        if (!isServer) StartSoon(StartAsServer);
    }

    public void StartReceivingBroadcast()
    {
        if (!isClient) StartSoon(StartAsClient);
    }

    /// Also ends a start that still waits: it would advertise a match that no longer exists.
    public void StopBroadcastOrReceiving()
    {
        Routines.Stop(starting);
        if (running) StopBroadcast();
    }

    public void OnServerDetected(string address, string data) => onServerDetected?.Invoke(address, data);

    /// Addresses come as "::ffff:192.168.1.5".
    protected override void OnReceivedBroadcast(string fromAddress, string data)
    {
        string[] pieces = fromAddress.Split(':');
        if (pieces.Length > AddressPiece) OnServerDetected(pieces[AddressPiece], data);
    }

    void StartSoon(Func<bool> start)
    {
        StopBroadcastOrReceiving();
        starting = this.InvokeActionCancelOnDestroy(() => _ = Initialize() && start(), SecondsBeforeStart);
    }
}
