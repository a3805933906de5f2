/*
 * Covers joining a room by an explicit server address, and the way back. Two servers that don't
 * know each other run side by side: the friend's room is on server 0, and the guest's own is
 * server 1. Rooms.Address shows where the guest is, and the moments show what he was told on the
 * way. Each test ends the visit differently: by leaving, by a lost line or by a refusal.
 */
using Ferrowind.Rooms;

namespace Ferrowind.Tests;

/// A friend has his room on a server that this game knows from his invitation only.
public sealed class FriendsServerTests
{
    /// <summary>
    /// World seconds by which a silent server counts as lost, and by which an attempt to connect
    /// has failed; the tests wait this long, so both must exceed the real limits.
    /// </summary>
    const float UntilLineIsLost = 6, UntilGivenUp = 11;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_plays_there_and_is_back_at_ones_own(bool hasOwn)
    {
        using var party = new RoomParty(games: 1, servers: 2, areStrangers: true);
        party[0].Rooms.Create(RoomParty.Name, RoomParty.Options());
        // Nothing is expected to answer at port 1, so this guest has no server of his own to come
        // back to.
        var guest = party.Add(hasOwn ? null : "127.0.0.1:1", server: 1);
        party.RunUntil(() => party[0].Rooms.InRoom && (!hasOwn || guest.Rooms.InLobby));
        guest.Rooms.Join(RoomParty.Name, party.AddressOf(0));
        party.RunUntil(() => guest.Rooms.InRoom);
        // Outlasts the guest's vain attempt at his own server, which mustn't throw him out of his
        // friend's room.
        party.Run(UntilGivenUp);
        Assert.Equal(["player 1", "player 2"], party[0].Rooms.Current!.Players.Select(player => player.Name));
        Assert.Equal(party.AddressOf(0), guest.Rooms.Address);

        party.Moments(guest).Clear();
        guest.Rooms.Leave();
        // Without an own server the way home ends in a failure, and that takes the full wait to
        // show.
        party.Run(hasOwn ? 1 : UntilGivenUp);
        Assert.Equal(hasOwn ? ["left", "online", "lobby"] : ["left", "not connected"], party.Moments(guest));
        Assert.Equal(hasOwn ? party.AddressOf(1) : null, guest.Rooms.Address);
        Assert.Single(party[0].Rooms.Current!.Players);
    }

    [Fact]
    public void A_lost_line_leads_home_too()
    {
        using var party = new RoomParty(games: 1, servers: 2, areStrangers: true);
        party[0].Rooms.Create(RoomParty.Name, RoomParty.Options());
        var guest = party.Add(server: 1);
        party.RunUntil(() => party[0].Rooms.InRoom && guest.Rooms.InLobby);
        guest.Rooms.Join(RoomParty.Name, party.AddressOf(0));
        party.RunUntil(() => guest.Rooms.InRoom);
        party.StopServer();
        party.Run(UntilLineIsLost);
        Assert.Equal(["online", "lobby", "joined", "disconnected"], party.Moments(guest));
        // After a lost line the game doesn't reconnect by itself. Connect then has to lead to his
        // own server, not to the friend's address used last.
        guest.Rooms.Connect("eu", "1");
        party.RunUntil(() => guest.Rooms.InLobby);
        Assert.Equal(party.AddressOf(1), guest.Rooms.Address);
    }

    /// The number tells whether the friend's server was reached at all.
    [Theory]
    [InlineData("dead", 0)]
    [InlineData("unknown", 0)]
    [InlineData("no such room", (int)Refusal.NotFound)]
    [InlineData("full", (int)Refusal.Full)]
    [InlineData("other version", (int)Refusal.OtherVersion)]
    public void Who_cannot_get_there_learns_why_and_is_still_at_home(string what, int number)
    {
        using var party = new RoomParty(games: 1, servers: 2, areStrangers: true);
        party[0].Rooms.Create(RoomParty.Name, RoomParty.Options(maximum: what == "full" ? 1 : 4));
        var guest = party.Add(server: 1);
        party.RunUntil(() => party[0].Rooms.InRoom && guest.Rooms.InLobby);
        if (what == "other version")
        {
            // The version is given on connecting, so a guest with another one has to connect anew.
            guest.Rooms.Disconnect();
            guest.Rooms.Connect("asia", "2");
            party.RunUntil(() => guest.Rooms.InLobby);
        }
        if (what == "dead") party.StopServer();
        List<short> failures = [];
        guest.Rooms.JoinFailed += (why, _) => failures.Add(why);
        // Names ending in .invalid are reserved and never resolve, so this fails before any server
        // is asked.
        guest.Rooms.Join(what == "no such room" ? "nowhere" : RoomParty.Name, what == "unknown" ? new("nobody.invalid", 5) : party.AddressOf(0));
        party.RunUntil(() => failures.Count > 0, UntilGivenUp);
        // One failure, not several, and 0 unless the friend's server itself refused.
        Assert.Equal([(short)number], failures);
        // Creating a room right after the failure shows that the guest is still usable and on
        // server 1.
        guest.Rooms.Create("his own", RoomParty.Options());
        party.RunUntil(() => guest.Rooms.InRoom);
        Assert.Equal(party.AddressOf(1), guest.Rooms.Address);
    }

    /// <summary>
    /// An address with host and port is passed on as it stands; with an empty one or "local" the
    /// game keeps the address it connected to.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("play.example.net:5000", true)]
    [InlineData("local", false)]
    public void A_server_tells_where_others_find_it(string publicAddress, bool isTold)
    {
        using var party = new RoomParty(games: 1, publicAddress: publicAddress);
        Assert.Equal(isTold ? publicAddress : $"{party.AddressOf(0)}", $"{party[0].Rooms.Address}");
    }
}
