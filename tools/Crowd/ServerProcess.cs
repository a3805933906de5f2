using System.Diagnostics;

namespace Ferrowind.Crowd;

/// A room server as it runs in earnest: a program of its own.
sealed class ServerProcess : IDisposable
{
    readonly Process process;
    readonly Stopwatch since = Stopwatch.StartNew();
    TimeSpan used;

    public ServerProcess(int port, string? directory = null)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Ferrowind.RoomServer.dll");
        string[] shared = directory == null ? [] : ["--directory", directory, "--address", $"127.0.0.1:{port}"];
        process = Process.Start("dotnet", [program, "--port", $"{port}", .. shared]);
    }

    public bool IsAlive => !process.HasExited;

    /// Share of one processor since the last look, and megabytes.
    public string Describe()
    {
        if (!IsAlive) return "killed";
        process.Refresh();
        double share = (process.TotalProcessorTime - used) / since.Elapsed;
        used = process.TotalProcessorTime;
        since.Restart();
        return $"{share:p0} of a processor, {process.WorkingSet64 >> 20} MB";
    }

    public void Kill() => process.Kill();

    public void Dispose()
    {
        if (IsAlive) Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
