using System.Net;
using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// The rooms of a computer that has none in the internet. They live in the first game that asks for them; the other games on this computer find them there.
sealed class OwnServer(World world) : IDisposable
{
    RoomServer? server;
    double steppedAt;

    // Without a window the server lives by the game's time, as everything does.
    bool HasThread => world.Stage.Display != null;

    /// Does nothing when another game has them already.
    public void Open(int port)
    {
        if (server != null) return;
        server = RoomServer.Open(IPAddress.Loopback, port, log: text => world.Log.Info(text));
        steppedAt = world.Time.Real;
        if (HasThread) server?.Start();
    }

    public void Step()
    {
        if (server == null || HasThread) return;
        server.Step((world.Time.Real - steppedAt) * 1000);
        steppedAt = world.Time.Real;
    }

    public void Dispose() => server?.Dispose();
}
