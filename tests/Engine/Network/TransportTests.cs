using System.Diagnostics;
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Network;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class TransportTests
{
    /// In tests all lines live by the game's time; players have a thread that keeps them up.
    [Fact]
    public async Task With_a_window_a_match_works_the_same()
    {
        using World host = Party.Place(), guest = Party.Place();
        host.Stage.Display = guest.Stage.Display = new NoPicture();
        Assert.True(host.Ask(Party.Lobby(host).StartHost));
        guest.Lan.Port = host.Lan.Port;
        Party.Do(guest, Party.Lobby(guest).StartClient);
        await Until(() => Party.Lobby(host).Slots.OfType<Row>().Any(r => r.Heard.Contains("player 1")));

        var lobby = Party.Lobby(host);
        Party.Do(host, () => lobby.Throw(lobby.Joined[1]));
        await Until(() => !guest.Lan.ClientActive && lobby.Slots.OfType<Row>().Count() == 1);
        Assert.Equal(["connected", "disconnected"], Party.Lobby(guest).Moments);

        async Task Until(Func<bool> condition)
        {
            for (var watch = Stopwatch.StartNew(); !condition(); await Task.Delay(5))
            {
                Assert.True(watch.Elapsed.TotalSeconds < 10);
                host.Step(0.005f);
                guest.Step(0.005f);
            }
        }
    }

    internal sealed class NoPicture : IDisplay
    {
        public void Draw(World world) { }
        public bool Has(Texture picture) => true;
    }
}
