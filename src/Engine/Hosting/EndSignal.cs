using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// Somebody logs off, or stops the program from outside: it still ends in its own way.
internal sealed class EndSignal : IDisposable
{
    readonly ManualResetEvent signal = new(false);
    readonly PosixSignalRegistration[] heard;

    public EndSignal() => heard = [Hear(PosixSignal.SIGTERM), Hear(PosixSignal.SIGINT), Hear(PosixSignal.SIGHUP)];

    public bool HasCome => ComesWithin(TimeSpan.Zero);

    /// Sleeps until it comes, or so long.
    public bool ComesWithin(TimeSpan time) => signal.WaitOne(time);

    public void Dispose()
    {
        foreach (var each in heard) each.Dispose();
        signal.Dispose();
    }

    PosixSignalRegistration Hear(PosixSignal kind) => PosixSignalRegistration.Create(kind, context => context.Cancel = signal.Set());
}
