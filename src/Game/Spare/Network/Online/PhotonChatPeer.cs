/*
 * Sends texts to players through one shared peer, which can be switched on and off.
 */
namespace Ferrowind;

public sealed partial class PhotonChatPeer
{
    public static void SendMessage(IEnumerable<RoomPlayer>? targets, string text)
    {
        // A null list sends nothing.
        foreach (var target in targets ?? []) SendMessage(target, text);
    }

    public static void EnableChatPeer(bool enable)
    {
        if (instance is { } peer) peer.Object.Active = enable;
    }

    public static void SendMessage(RoomPlayer? target, string text)
    {
        // Without a peer or a target the text is dropped silently.
        if (instance is { } peer && target != null) peer.SendTo(target, peer.ReceiveMessageRpc, peer.World.Rooms.Me, text.OneLine(LongestLine));
    }
}
