using System.Diagnostics;
using System.Net;

namespace Ferrowind.Rooms;

/// A whole room service: as a program of its own, on a thread of a game that plays alone, or stepped by a test.
public sealed class RoomServer : IDisposable
{
    public const int DefaultPort = 47779, MostPlayers = 1000;

    const int BetweenSends = 5, BetweenChecks = 1000, BetweenReports = 60_000, LongestFarewell = 15 * 60_000;

    readonly Lines lines;
    readonly DirectoryDesk desk;
    readonly Rooms rooms;
    readonly Action<string> log;
    Thread? thread;
    double now, sent, checkedAt, reportedAt, closedAt = double.MaxValue;
    volatile bool isClosing, isDisposed;

    RoomServer(Lines lines, IRoomDirectory? directory, string address, string publicAddress, Action<string> log)
    {
        (this.lines, this.log) = (lines, log);
        desk = new(directory, address, log);
        lines.Rooms = rooms = new(lines, desk, address) { PublicAddress = publicAddress };
    }

    public int Port => lines.Port;
    public int PlayerCount => rooms.PlayerCount;
    public int RoomCount => rooms.RoomCount;

    bool HasEnded => closedAt <= now && (PlayerCount == 0 || now - closedAt >= LongestFarewell);

    /// Null when the port is taken. The address is what other servers tell their players, so it matters with a shared directory only;
    /// the public one is what players tell each other.
    public static RoomServer? Open(IPAddress on, int port = DefaultPort, IRoomDirectory? directory = null, string address = "", string publicAddress = "",
        Action<string>? log = null)
    {
        log ??= _ => { };
        var lines = new Lines(log);
        return lines.Open(on, port) ? new(lines, directory, address, publicAddress, log) : null;
    }

    /// Serves on a thread of its own until it is disposed.
    public void Start()
    {
        thread = new(Run) { IsBackground = true, Name = "Rooms" };
        thread.Start();
    }

    /// Serves until it is disposed, or closed and the last player has gone.
    public void Run()
    {
        var clock = Stopwatch.StartNew();
        double last = 0;
        while (!isDisposed && !HasEnded)
        {
            lines.Wait(milliseconds: (int)Math.Ceiling(Math.Max(0, sent + BetweenSends - now)));
            double time = clock.Elapsed.TotalMilliseconds;
            try
            {
                Step(time - last);
            }
            catch (Exception e)
            {
                log($"The rooms go on after an error: {e}");
            }
            last = time;
        }
    }

    /// Takes in what has come, and lets so much time pass.
    public void Step(double milliseconds)
    {
        now += milliseconds;
        rooms.Live((long)now);
        lines.Receive();
        if (now - sent >= BetweenSends)
        {
            lines.Advance((float)(now - sent));
            sent = now;
            // Players enter rooms here only: what they heard in the last one has just left.
            desk.Deliver(rooms, (long)now);
        }
        if (now - checkedAt >= BetweenChecks) Check();
    }

    /// Takes no new players or rooms, those who play go on. May be called from any thread.
    public void Close() => isClosing = true;

    public void Dispose()
    {
        isDisposed = true;
        thread?.Join();
        lines.Dispose();
    }

    void Check()
    {
        checkedAt = now;
        lines.EndStuck();
        desk.HasSpace = !rooms.IsFull;
        if (isClosing && closedAt > now)
        {
            closedAt = now;
            lines.IsClosed = true;
            rooms.Close();
            log($"No more players are let in. {PlayerCount} are still there.");
        }
        if (now - reportedAt < BetweenReports) return;
        reportedAt = now;
        if (lines.TakeReport() is { } report) log($"{RoomCount} rooms, {PlayerCount} players. {report}");
    }
}
