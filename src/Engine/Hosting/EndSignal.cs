using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// Somebody logs off, or stops the program from outside: it still ends in its own way.
internal sealed class EndSignal : IDisposable
{
    readonly PosixSignalRegistration[] heard;
    volatile bool hasCome;

    public EndSignal() => heard = [Hear(PosixSignal.SIGTERM), Hear(PosixSignal.SIGINT), Hear(PosixSignal.SIGHUP)];

    public bool HasCome => hasCome;

    public void Dispose()
    {
        foreach (var signal in heard) signal.Dispose();
    }

    PosixSignalRegistration Hear(PosixSignal signal) => PosixSignalRegistration.Create(signal, context => context.Cancel = hasCome = true);
}
