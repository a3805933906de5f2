/*
 * Plays whole sessions between several worlds in one process: meeting in the lobby, going into the
 * match, leaving, losing the host and being turned away. Party holds the host as its first world
 * and the guests after it; Do and Ask act inside one world, and Run lets time pass for them all,
 * or without one of them. Nothing reaches another world until Run is called, so each action is
 * followed by one. The results are read from the moments a lobby has noted, from its slots and
 * from the speakers.
 */
using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

public sealed class LobbyTests
{
    [Fact]
    public void Players_meet_in_the_lobby_and_go_into_the_match_together()
    {
        using var party = new Party(guests: 2).Play();
        party.Run(0.5f);
        // The order matters: nobody is sent into the scene before all are ready, and the players
        // of the slots appear after host and client have arrived there.
        Assert.Equal(
            ["host started", "connected", "add player 7", "add player 7", "add player 7", "all ready", "server in Arena", "client in Arena", "player of slot 0",
                "player of slot 1", "player of slot 2"],
            Party.Lobby(party.Host).Moments);
        foreach (var guest in party.Guests) Assert.Equal(["connected", "client in Arena"], Party.Lobby(guest).Moments);
        foreach (var world in party.All)
        {
            // Messages name objects by these numbers, so they have to agree in each world: rows
            // from 100 on, the board of the scene 1.
            Assert.Equal([100, 101, 102], Party.Lobby(world).Slots.OfType<Row>().Select(r => r.Object.Get<LanObject>()!.NetId));
            // A speaker stands at the X of its slot, which later tests use to tell who is left.
            Assert.Equal([0, 1, 2], Party.Speakers(world).Select(s => s.Transform.Position.X));
            Assert.Equal(1, world.Ask(() => world.Scenes.Find("board")!.Get<LanObject>()!.NetId));
            Assert.Equal(["create mine", "enable", "local", "start"], Party.Own(world).Heard);
        }
    }

    [Fact]
    public void The_rows_of_the_lobby_bear_the_names_of_those_who_came_before()
    {
        using var party = new Party(guests: 1);
        party.Run(1);
        var late = Party.Place();
        party.Join(late);
        party.Run(1);
        // The name was given before the late one came, so he has to receive the present state and
        // not just later changes.
        Assert.Equal(["enter", "player 0"], Row(late, 0).Heard);
        Assert.Equal(["enter mine", "local", "player 2"], Row(late, 2).Heard);
        Assert.Contains("player 2", Row(party.Host, 2).Heard);
    }

    /// Who pressed "play" alone isn't swept into a match by the first who comes.
    [Fact]
    public void A_host_alone_is_not_ready()
    {
        using var party = new Party(guests: 0);
        // The host says so while nobody else is there; that mustn't count once a guest has come.
        Party.Do(party.Host, Row(party.Host, 0).SendReadyToBegin);
        var guest = Party.Place();
        party.Join(guest);
        party.Run(0.5f);
        Party.Do(guest, Row(guest, 1).SendReadyToBegin);
        party.Run(0.5f);
        Assert.DoesNotContain("all ready", Party.Lobby(party.Host).Moments);
        // Seen by the guest: the host's row isn't ready although he pressed first, while his own
        // is.
        Assert.Equal((false, true), (Row(guest, 0).ReadyToBegin, Row(guest, 1).ReadyToBegin));
    }

    [Fact]
    public void A_guest_who_leaves_takes_his_objects_along_and_the_others_play_on()
    {
        using var party = new Party(guests: 2).Play();
        Party.Do(party.All[1], Party.Lobby(party.All[1]).StopClient);
        party.Run(0.5f);
        Assert.Equal("LobbyScene", party.All[1].Scenes.ActiveName);
        Assert.Empty(Party.Lobby(party.All[1]).Slots.OfType<Row>());
        foreach (var world in new[] { party.Host, party.All[2] })
        {
            // The slots of the others don't move up: 0 and 2 stay, 1 is left empty. OfType skips
            // empty slots, as they are null.
            Assert.Equal([0, 2], Party.Speakers(world).Select(s => s.Transform.Position.X));
            Assert.Equal([0, 2], Party.Lobby(world).Slots.OfType<Row>().Select(r => r.Slot));
        }
    }

    [Fact]
    public void Who_left_while_another_one_was_loading_is_gone_there_too()
    {
        using var party = new Party(guests: 2);
        party.GetReady();
        var (leaver, late) = (party.All[1], party.All[2]);
        // The late one's world stands still while the match begins and the leaver goes, so the
        // news of both waits for him. He catches up in the last Run and must end up without slot
        // 1.
        party.Run(0.5f, without: late);
        Party.Do(leaver, Party.Lobby(leaver).StopClient);
        party.Run(1, without: late);
        party.Run(0.5f);
        Assert.Equal([0, 2], Party.Lobby(late).Slots.OfType<Row>().Select(r => r.Slot));
        Assert.Equal([0, 2], Party.Speakers(late).Select(s => s.Transform.Position.X));
    }

    [Fact]
    public void No_host_leads_a_guest_into_a_scene_that_was_not_announced()
    {
        using var party = new Party(guests: 1);
        var guest = party.All[1];
        // The host still leads to "Arena", which this guest doesn't expect. He drops the
        // connection instead of loading it, and the host plays on alone.
        Party.Lobby(guest).PlayScene = "Elsewhere";
        party.GetReady();
        party.Run(0.5f);
        Assert.Equal(("LobbyScene", false), (guest.Scenes.ActiveName, guest.Lan.ClientActive));
        Assert.Single(Party.Speakers(party.Host));
    }

    [Theory]
    [InlineData("kicked", "disconnected")]
    [InlineData("host stops", "disconnected")]
    [InlineData("host hangs", "error 1")]
    public void Who_loses_his_host_is_back_in_the_lobby_scene(string how, string moment)
    {
        using var party = new Party(guests: 1).Play();
        var guest = party.All[1];
        var lobby = Party.Lobby(party.Host);
        if (how == "kicked") Party.Do(party.Host, () => lobby.Throw(lobby.Joined[1]));
        if (how == "host stops") Party.Do(party.Host, lobby.StopHost);
        // A host that hangs is one whose world isn't run: his connection stays open but silent,
        // and 6 seconds are enough for the guest to give up. This ends in an error, the other two
        // cases in a plain disconnect.
        party.Run(6, without: how == "host hangs" ? party.Host : null);
        Assert.Equal(moment, Party.Lobby(guest).Moments[^1]);
        Assert.Equal((false, "LobbyScene", 0), (guest.Lan.ClientActive, guest.Scenes.ActiveName, Party.Lobby(guest).Slots.OfType<Row>().Count()));
        // Just a host who stops goes back to the lobby scene; one who threw a guest out, or hangs,
        // is still in the match.
        Assert.Equal((how != "host stops", how == "host stops" ? "LobbyScene" : "Arena"), (party.Host.Lan.ServerActive, party.Host.Scenes.ActiveName));
    }

    [Theory]
    [InlineData("nobody there", 2)]
    [InlineData("no address", 2)]
    [InlineData("full", 3)]
    [InlineData("begun", 4)]
    public void Who_is_not_let_in_learns_why(string why, int code)
    {
        using var party = new Party(guests: 1);
        if (why == "begun") party.Play();
        // The host and his one guest fill both places.
        if (why == "full") Party.Lobby(party.Host).MaximumPlayers = 2;
        if (why == "nobody there") Party.Do(party.Host, Party.Lobby(party.Host).StopHost);
        party.Run(0.1f); // until the host's door knows
        var guest = Party.Place();
        if (why == "no address") Party.Lobby(guest).Address = "nowhere";
        party.Join(guest);
        // Long enough for an attempt that nobody answers to be given up.
        party.Run(7);
        // Exactly one moment: no "connected" before the error, and no second error after it.
        Assert.Equal([$"error {code}"], Party.Lobby(guest).Moments);
        Assert.False(guest.Lan.ClientActive);
        // A greeting with more text than ours doesn't pass, even if our name is in it.
        Assert.False(Introduction.IsOurs("Ferrowind LAN, but another one"u8));
    }

    [Fact]
    public void A_port_has_one_host_and_is_free_again_at_once()
    {
        using var party = new Party(guests: 0);
        using var second = Party.Place();
        second.Lan.Port = party.Host.Lan.Port;
        var lobby = Party.Lobby(second);
        Assert.False(second.Ask(lobby.StartHost));
        // A failed start leaves nothing behind, neither a running server nor a moment in the
        // lobby.
        Assert.Equal((false, 0), (second.Lan.ServerActive, lobby.Moments.Count));
        Party.Do(party.Host, Party.Lobby(party.Host).StopHost);
        Assert.True(second.Ask(lobby.StartHost));
        Assert.True(second.Ask(lobby.StartHost)); // ends the first one by itself
        // One row, not two: the slots of the first session were emptied before the second began.
        Assert.Single(lobby.Slots.OfType<Row>());
    }

    /// <summary>
    /// An empty slot gives null here, and the test then fails where the row is used.
    /// </summary>
    static Row Row(World world, int slot) => (Row)Party.Lobby(world).Slots[slot]!;
}
