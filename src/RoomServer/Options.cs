using System.Net;
using System.Net.Sockets;

namespace Ferrowind.Rooms.Service;

/// What the command line says.
sealed record Options(int Port = RoomServer.DefaultPort, string? Directory = null, string Address = "")
{
    public const string Help = """
        Serves the rooms in which players meet online.

            --port NUMBER          the UDP port, else 47779
            --directory HOST:PORT  the Redis that several servers share; its password stands in ROOMS_PASSWORD
            --address HOST:PORT    where players anywhere reach this server: their invitations lead there
        """;

    /// Where the other servers of a fleet send players who look for a room of this one.
    public string PlaceInFleet => Address != "" || Directory == null ? Address : $"{OwnAddress(Directory)}:{Port}";

    /// Null when something in it makes no sense.
    public static Options? Read(string[] arguments)
    {
        var options = new Options();
        foreach (var pair in arguments.Chunk(2))
        {
            switch (pair)
            {
                case ["--port", var text] when ushort.TryParse(text, out ushort port): options = options with { Port = port }; break;
                case ["--directory", var place] when IsPlace(place): options = options with { Directory = place }; break;
                case ["--address", var place] when IsPlace(place): options = options with { Address = place }; break;
                default: return null;
            }
        }
        return options;
    }

    static bool IsPlace(string text) => text.Contains(':', StringComparison.Ordinal) && RoomAddress.Read(text) is { IsOwn: false };

    /// As seen from the directory.
    static IPAddress OwnAddress(string directory)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        var place = directory.Split(':');
        socket.Connect(place[0], int.Parse(place[1]));
        return ((IPEndPoint)socket.LocalEndPoint!).Address;
    }
}
