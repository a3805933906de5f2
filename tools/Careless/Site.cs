using System.Net;
using System.Net.Sockets;

namespace Ferrowind.Careless;

/// What the lives of all threads share on this computer.
static class Site
{
    const int FirstPort = 21000, LastPort = 45000, PortsPerLife = 4, PortsPerProgram = 400, LongestLastWord = 5000;
    const string FastFolder = "/dev/shm";

    static int lives;

    /// Players save often, and some disks are slow.
    public static string NewFolder()
    {
        string place = Directory.Exists(FastFolder) ? FastFolder : Path.GetTempPath();
        return Directory.CreateDirectory(Path.Combine(place, $"careless-{Environment.ProcessId}-{Interlocked.Increment(ref lives)}")).FullName;
    }

    /// Other threads of a game that has ended may still have a last word for its log.
    public static void Remove(string folder) => SpinWait.SpinUntil(() =>
    {
        try { Directory.Delete(folder, recursive: true); }
        catch (DirectoryNotFoundException) { }
        catch (IOException) { return false; }
        return true;
    }, LongestLastWord);

    /// And the one before it is free, too: games near by are found there.
    public static int FreePort()
    {
        while (true)
        {
            int port = FirstPort + (Environment.ProcessId * PortsPerProgram + PortsPerLife * Interlocked.Increment(ref lives)) % (LastPort - FirstPort);
            if (IsFree(port) && IsFree(port + 1)) return port + 1;
        }
    }

    static bool IsFree(int port)
    {
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            probe.Bind(new IPEndPoint(IPAddress.Any, port));
            return true;
        }
        catch (SocketException) { return false; }
    }
}
