using System.Globalization;
using System.Net;

namespace Ferrowind.Rooms;

/// Where a room server is: HOST or HOST:PORT. The host "local" is this computer, where the first game has a server for all.
public readonly record struct RoomAddress(string Host, int Port)
{
    const string Own = "local";

    public bool IsOwn => Host == Own;

    /// No network is needed to get there.
    public bool IsNear => IsOwn || Host == "localhost" || IPAddress.TryParse(Host, out var address) && IPAddress.IsLoopback(address);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Host}:{Port}");

    /// Null when it isn't an address.
    public static RoomAddress? Read(string text) => text.Length > Limits.Address ? null : text.Split(':') switch
    {
        [var host] when IsHost(host) => new(host, RoomServer.DefaultPort),
        [var host, var number] when IsHost(host) && ushort.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out ushort port)
            && port > 0 => new(host, port),
        _ => null,
    };

    /// A name or an address of four numbers.
    static bool IsHost(string text) => text != "" && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_');
}
