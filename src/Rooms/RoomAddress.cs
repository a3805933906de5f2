using System.Globalization;
using System.Net;
using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// Where a room server is: HOST or HOST:PORT. The host "local" is this computer, where the first game has a server for all.
readonly record struct RoomAddress(string Host, int Port)
{
    public bool IsOwn => Host == "local";
    /// No network is needed to get there.
    public bool IsNear => IsOwn || Host == "localhost" || IPAddress.TryParse(Host, out var address) && IPAddress.IsLoopback(address);

    /// Null when it isn't an address.
    public static RoomAddress? Read(string text) => text.Split(':') switch
    {
        [var host] when host != "" => new(host, RoomServer.DefaultPort),
        [var host, var number] when host != "" && ushort.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out ushort port) && port > 0 => new(host, port),
        _ => null,
    };
}
