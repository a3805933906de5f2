namespace Ferrowind.Engine.Network;

/// Speaks for an object with its twins in the other games. What it sends names the operation that receives it there.
public abstract class NetworkBehaviour : Component
{
    /// This game's own player, or an object that he brought along.
    public bool IsMine => Link.Owns(this);
    /// This game decides what nobody else decides: the host's, or that of a room's master.
    public bool Decides => Link.Decides;
    protected internal virtual bool RunsHere => IsMine;
    /// False as long as what comes from the other games has to wait, in its order, because this object would lose it.
    protected internal virtual bool IsListening => true;

    INetworkLink Link => this is IRoomBehaviour ? World.Rooms : World.Lan;

    /// Comes after OnEnable and before OnStart, only on the local network and in the game whose player this is.
    protected internal virtual void OnStartLocalPlayer() { }

    protected void Send(Action receive) => Link.Send(this, receive.Method, []);
    protected void Send<T1>(Action<T1> receive, T1 a) => Link.Send(this, receive.Method, [a]);
    protected void Send<T1, T2>(Action<T1, T2> receive, T1 a, T2 b) => Link.Send(this, receive.Method, [a, b]);
    protected void Send<T1, T2, T3>(Action<T1, T2, T3> receive, T1 a, T2 b, T3 c) => Link.Send(this, receive.Method, [a, b, c]);
    protected void Send<T1, T2, T3, T4>(Action<T1, T2, T3, T4> receive, T1 a, T2 b, T3 c, T4 d) => Link.Send(this, receive.Method, [a, b, c, d]);
    protected void Send<T1, T2, T3, T4, T5>(Action<T1, T2, T3, T4, T5> receive, T1 a, T2 b, T3 c, T4 d, T5 e) =>
        Link.Send(this, receive.Method, [a, b, c, d, e]);
    protected void Send<T1, T2, T3, T4, T5, T6>(Action<T1, T2, T3, T4, T5, T6> receive, T1 a, T2 b, T3 c, T4 d, T5 e, T6 f) =>
        Link.Send(this, receive.Method, [a, b, c, d, e, f]);

    /// To one player of a room alone.
    protected void SendTo<T1, T2>(RoomPlayer to, Action<T1, T2> receive, T1 a, T2 b) => World.Rooms.Send(this, receive.Method, [a, b], to);

    internal bool MaySend(By by) => by switch
    {
        By.Runner => RunsHere,
        By.Owner => IsMine,
        By.Decider => Decides,
        By.RunnerOrDecider => RunsHere || Decides,
        By.OwnerOrDecider => IsMine || Decides,
        _ => true,
    };

    internal bool Takes(To to) => to switch
    {
        To.Others => !RunsHere,
        To.AllButOwner => !IsMine,
        _ => true,
    };
}
