using System.Net;
using System.Runtime.InteropServices;
using Ferrowind.Rooms;
using Ferrowind.Rooms.Service;

const int LongestFarewell = 4000;

if (Options.Read(args) is not { } options)
{
    Console.Error.WriteLine(Options.Help);
    return 1;
}

string? password = Environment.GetEnvironmentVariable("ROOMS_PASSWORD");
using var directory = options.Directory == null ? null : new SharedDirectory(options.Directory, options.PlaceInFleet, password);
using var server = RoomServer.Open(IPAddress.Any, options.Port, directory, options.PlaceInFleet, options.Address, Console.Out.WriteLine);
if (server == null)
{
    Console.Error.WriteLine($"Another program has the UDP port {options.Port}.");
    return 1;
}
Console.Out.WriteLine($"Rooms are open on the UDP port {server.Port}.");

using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var isClosed = new ManualResetEventSlim();
using var consoleClosed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, signal =>
{
    End(signal);
    isClosed.Wait(LongestFarewell); // Windows ends the program as soon as this returns
});
server.Run();
isClosed.Set();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    server.Close();
}
