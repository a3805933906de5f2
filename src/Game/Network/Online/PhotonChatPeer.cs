namespace Ferrowind;

/// Carries what players write to each other in a room.
public sealed partial class PhotonChatPeer : NetworkBehaviour, IRoomBehaviour
{
    public const int LongestLine = 200;

    static readonly WorldValue<PhotonChatPeer?> _instance = new();
    static readonly WorldValue<Action<RoomPlayer, string>?> toMe = new(), toAll = new();

    /// With the player who has written it.
    public static event Action<RoomPlayer, string>? messageReceived { add => toMe.Value += value; remove => toMe.Value -= value; }
    public static event Action<RoomPlayer, string>? broadcastMessageReceived { add => toAll.Value += value; remove => toAll.Value -= value; }

    public static PhotonChatPeer? instance => _instance.Value;

    protected override void OnCreate() => _instance.Value ??= this;

    public static void BroadcastMessageInRoom(string text)
    {
        if (instance is { } peer) peer.Send(peer.ReceiveBroadcastMessageRpc, peer.World.Rooms.Me, text.OneLine(LongestLine));
    }

    [Room(By = By.Anybody, To = To.All)]
    public void ReceiveMessageRpc(RoomPlayer? sender, string text) => Tell(toMe.Value, text);

    [Room(By = By.Anybody, To = To.All)]
    public void ReceiveBroadcastMessageRpc(RoomPlayer? sender, string text) => Tell(toAll.Value, text);

    /// Who has written it is what the server says, not what the message says.
    void Tell(Action<RoomPlayer, string>? readers, string text)
    {
        if (World.Rooms.Sender is { } writer) readers?.Invoke(writer, text.OneLine(LongestLine));
    }
}
