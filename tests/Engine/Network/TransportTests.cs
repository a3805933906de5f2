/*
 * Tests how the line between a host and a guest is held and lost. The first test steps two worlds
 * by hand while real time passes, from the guest's joining until the host throws it out. The
 * second uses a Party and lets the guest either halt or lose its connection for a while, to see
 * which silences the line outlives.
 */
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

        // Steps both worlds by 5 ms and then really waits about as long, so that work outside the
        // steps gets time too. A condition that does not come true fails after 60 real seconds
        // instead of hanging the run.
        async Task Until(Func<bool> condition)
        {
            for (var watch = Stopwatch.StartNew(); !condition(); await Task.Delay(5))
            {
                Assert.True(watch.Elapsed.TotalSeconds < 60);
                host.Step(0.005f);
                guest.Step(0.005f);
            }
        }
    }

    [Theory]
    [InlineData(30, false, true)]
    [InlineData(2, true, true)]
    [InlineData(8, true, false)]
    public void A_game_that_stands_still_keeps_its_line_and_one_without_a_line_loses_it(int seconds, bool isCut, bool stays)
    {
        using var party = new Party(guests: 1).Play();
        var guest = party[1];
        guest.Lan.Line = new() { IsCut = isCut };
        for (float passed = 0; passed < seconds; passed += 0.1f)
        {
            // The others go on while the guest is handled apart: with a cut line it still steps,
            // otherwise it stands still.
            party.Run(0.1f, without: guest);
            if (isCut) guest.Step(0.1f);
            else guest.StandStill(0.1f);
        }
        guest.Lan.Line.IsCut = false;
        party.Run(1);
        // The host has a speaker of its own, so 2 means that the guest's is still there and 1 that
        // it went with the line.
        Assert.Equal((stays, stays ? 2 : 1), (guest.Lan.ClientActive, Party.Speakers(party.Host).Length));
    }

    internal sealed class NoPicture : IDisplay
    {
        public void Draw(World world) { }
        public bool Has(Texture picture) => true;
    }
}
