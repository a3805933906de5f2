using System.Net;
using LiteNetLib.Layers;

namespace Ferrowind.Rooms.Tests;

/// Pretends that each long message had one more piece, which never comes.
sealed class CuttingLayer() : PacketLayerBase(0)
{
    const int IsPiece = 0x80, CountAt = 8, HeadOfPiece = 10;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length) { }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (length <= HeadOfPiece || (data[offset] & IsPiece) == 0) return;
        data = data.AsSpan(offset, length).ToArray();
        offset = 0;
        data[CountAt]++;
    }
}
