/*
 * Lets a game on one server look for a room that was created on another, by name or by any match,
 * and checks that it is taken there without further calls. If that fails, the guest gets one
 * reason and has to be able to create a room of his own afterwards.
 */
namespace Ferrowind.Tests;

/// A region with several servers: players on different ones still meet.
public sealed class ElsewhereTests
{
    [Theory]
    [InlineData("by name", "joined")]
    [InlineData("any", "joined")]
    [InlineData("by name, full", "join: Game full")]
    [InlineData("by name, server dead", "join: No such game")]
    [InlineData("any, server dead", "random: No match found")]
    public void A_game_goes_to_a_room_on_another_server_by_itself(string which, string outcome)
    {
        using var party = new RoomParty(games: 1, servers: 2);
        // With a maximum of 1 the creator alone fills the room.
        party[0].Rooms.Create(RoomParty.Name, RoomParty.Options(maximum: which.EndsWith("full") ? 1 : 4));
        var guest = party.Add(server: 1);
        party.RunUntil(() => party[0].Rooms.InRoom && guest.Rooms.InLobby);
        // Stopped only after the room exists and the guest is in his lobby, so that the search
        // meets a server that has just vanished.
        if (which.EndsWith("dead")) party.StopServer();

        if (which.StartsWith("any")) guest.Rooms.JoinRandom(RoomParty.Mode("DeathMatch"), 4, "");
        else guest.Rooms.Join(RoomParty.Name);
        party.Run(2.5f);
        Assert.Equal(["online", "lobby", outcome], party.Moments(guest));
        if (outcome == "joined")
        {
            Assert.Equal(["player 1", "player 2"], party[0].Rooms.Current!.Players.Select(p => p.Name));
            return;
        }
        guest.Rooms.Create("his own", RoomParty.Options());
        party.Run(0.5f);
        Assert.True(guest.Rooms.InRoom);
    }
}
