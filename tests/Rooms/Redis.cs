using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Ferrowind.Rooms.Tests;

/// A directory for one test, which can end and come back.
sealed class Redis : IDisposable
{
    readonly int port = FreePort();
    Process process;

    public Redis() => process = Start();

    public string Place => $"127.0.0.1:{port}";

    public void Stop()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    public void StartAgain() => process = Start();

    public void Dispose() => Stop();

    Process Start()
    {
        var started = Process.Start(new ProcessStartInfo("redis-server", ["--port", $"{port}", "--bind", "127.0.0.1", "--save", ""])
            { RedirectStandardOutput = true })!;
        while (started.StandardOutput.ReadLine() is { } line && !line.Contains("Ready to accept", StringComparison.Ordinal)) { }
        return started;
    }

    static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
