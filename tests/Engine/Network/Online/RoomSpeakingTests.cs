using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// What objects say and show to their twins in a room.
public sealed class RoomSpeakingTests
{
    /// Master, sender and stranger: who hears what.
    [Theory]
    [InlineData("shout", 1, "hey", "", "hey")]
    [InlineData("christen", 1, "name Bob", "name Bob", "name Bob")]
    [InlineData("christen as master", 0, "name Bob", "name Bob", "name Bob")]
    [InlineData("christen as stranger", 2, "", "", "")]
    [InlineData("ask", 1, "asked by 2", "", "")]
    [InlineData("announce", 1, "", "", "")]
    [InlineData("announce as master", 0, "announced 3", "announced 3", "announced 3")]
    [InlineData("whisper", 1, "", "", "2: psst")]
    public void Calls_reach_whom_they_are_for(string what, int sender, params string[] heard)
    {
        using var party = new RoomParty(games: 3).Play();
        var world = party[sender];
        foreach (var each in party.All) Second(each).Heard.Clear();
        var speaker = Second(world);
        RoomParty.Do(world, () =>
        {
            if (what.StartsWith("shout")) speaker.Shout("hey");
            if (what.StartsWith("christen")) speaker.Christen("Bob");
            if (what.StartsWith("ask")) speaker.Ask();
            if (what.StartsWith("announce")) speaker.Announce(3);
            if (what.StartsWith("whisper")) speaker.Whisper(world.Rooms.Current!.Players[2], "psst");
        });
        party.Run(0.5f);
        Assert.Equal(heard, party.All.Select(w => string.Join(", ", Second(w).Heard)));

        static Talker Second(World world) => RoomParty.Players(world)[1];
    }

    /// Spawns wait until his scene is there, and names until there is somebody to bear them.
    [Fact]
    public void Who_loads_late_misses_neither_players_nor_names()
    {
        using var party = new RoomParty(games: 2).Play();
        foreach (var name in new[] { "old", "new" })
            foreach (var player in RoomParty.Players(party[0])) RoomParty.Do(party[0], () => player.Christen(name));

        var late = party.Add();
        party.RunUntil(() => late.Rooms.InLobby);
        late.Rooms.Join(RoomParty.Name);
        party.RunUntil(() => late.Rooms.InRoom);
        foreach (var world in party.All.Take(2))
        {
            var own = RoomParty.Own(world).Object.Get<RoomObject>()!;
            RoomParty.Do(world, () => world.Scenes.First<Spawner>()!.SpawnAgain(own));
        }
        party.Run(1);
        Assert.Empty(RoomParty.Players(late));
        party.EnterArena(late);
        party.Run(0.5f);
        Assert.Equal([["create", "name new"], ["create", "name new"]], RoomParty.Players(late).Select(p => p.Heard));
    }

    [Fact]
    public void What_was_kept_comes_before_what_is_said_now()
    {
        using var party = new RoomParty(games: 1).Play();
        var own = RoomParty.Own(party[0]);
        RoomParty.Do(party[0], () => own.Christen("old"));
        var late = party.Add();
        party.RunUntil(() => late.Rooms.InLobby);
        party.EnterArena(late);
        late.Rooms.Join(RoomParty.Name);
        party.RunUntil(() => late.Rooms.InRoom);
        RoomParty.Do(party[0], () =>
        {
            party[0].Scenes.First<Spawner>()!.SpawnAgain(own.Object.Get<RoomObject>()!);
            own.Christen("new");
            own.Shout("hello");
        });
        party.Run(0.5f);
        Assert.Equal(["create", "name old", "name new", "hello"], RoomParty.Players(late).Single().Heard);
    }

    [Fact]
    public void Only_the_newest_place_counts()
    {
        using var party = new RoomParty(games: 2).Play();
        var (runner, watcher) = (RoomParty.Own(party[0]), RoomParty.Players(party[1])[0]);
        party[0].Rooms.Line = new(seed: 3) { Delay = 0.05f, Jitter = 0.2f, Loss = 0.1f };
        int last = 0, reads = watcher.Reads;
        for (int i = 1; i <= 300; i++)
        {
            runner.Place = i;
            party.Run(1 / 60f);
            Assert.True(watcher.Place >= last, $"Went back from {last} to {watcher.Place}");
            last = watcher.Place;
        }
        Assert.InRange(watcher.Reads - reads, 30, 90); // of 100
        Assert.InRange(last, 270, 300);
    }

    [Fact]
    public void Calls_arrive_in_order_over_a_bad_line()
    {
        using var party = new RoomParty(games: 2).Play();
        foreach (var world in party.All) world.Rooms.Line = new(seed: 5) { Delay = 0.05f, Jitter = 0.1f, Loss = 0.1f };
        var heard = RoomParty.Players(party[1])[0].Heard;
        heard.Clear();
        for (int i = 0; i < 50; i++)
        {
            RoomParty.Do(party[0], () => RoomParty.Own(party[0]).Shout($"{i}"));
            party.Run(0.02f);
        }
        party.Run(1);
        Assert.Equal(Enumerable.Range(0, 50).Select(i => $"{i}"), heard);
    }

    /// What still stands in the old scene hears nothing of a new room.
    [Fact]
    public void A_room_that_was_left_is_silent()
    {
        using var party = new RoomParty(games: 2).Play();
        var (stays, leaves) = (party[0], party[1]);
        leaves.Rooms.Leave();
        RoomParty.Do(stays, () => RoomParty.Board(stays).Announce(1));
        RoomParty.Do(leaves, () => RoomParty.Board(leaves).Whisper(stays.Rooms.Me!, "still here"));
        party.Run(0.5f);
        leaves.Rooms.Join(RoomParty.Name);
        party.Run(0.5f);
        RoomParty.Do(stays, () => RoomParty.Board(stays).Announce(2));
        party.Run(0.5f);
        Assert.Equal(["create"], RoomParty.Board(leaves).Heard);
        Assert.Equal(["create", "announced 1", "announced 2"], RoomParty.Board(stays).Heard);
    }
}
