using System.Net.Sockets;
using System.Text;

namespace Ferrowind.Engine.Hosting;

/// A line to the bus on which the programs of a Linux desktop speak. What was asked for on it holds until it ends, even by a crash.
internal sealed class SessionBus : IDisposable
{
    const string SignIn = "\0AUTH EXTERNAL\r\nDATA\r\nBEGIN\r\n", Local = "unix:", File = "path=", Name = "abstract=";

    static readonly BusCall hello = new("org.freedesktop.DBus", "/org/freedesktop/DBus", "Hello");

    readonly Socket line = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

    /// Without a bus nothing happens. Nobody waits for the answers.
    public SessionBus(string address, IEnumerable<BusCall> calls)
    {
        byte[] all = [.. Encoding.ASCII.GetBytes(SignIn), .. calls.Prepend(hello).SelectMany((call, index) => call.ToBytes((uint)index + 1))];
        _ = Task.Run(() => Say(address, all));
    }

    /// Empty where there is no desktop.
    public static string Address => Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS")
        ?? (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } folder ? $"{Local}{File}{folder}/bus" : "");

    public void Dispose() => line.Dispose();

    /// The first one on this computer, as in "tcp:host=far;unix:path=/run/bus,guid=1".
    internal static UnixDomainSocketEndPoint? Find(string address)
    {
        foreach (string way in address.Split(';').Where(way => way.StartsWith(Local, StringComparison.Ordinal)))
            foreach (string part in way[Local.Length..].Split(','))
            {
                if (part.StartsWith(File, StringComparison.Ordinal)) return new(Uri.UnescapeDataString(part[File.Length..]));
                if (part.StartsWith(Name, StringComparison.Ordinal)) return new('\0' + Uri.UnescapeDataString(part[Name.Length..]));
            }
        return null;
    }

    async Task Say(string address, byte[] all)
    {
        try
        {
            if (Find(address) is not { } place) return;
            await line.ConnectAsync(place);
            await line.SendAsync(all);
        }
        catch (Exception e) when (e is SocketException or ArgumentException or ObjectDisposedException) { }
    }
}
