/*
 * Hands made-up messages directly to a game's Rooms.Hear, as if its server had sent them. The
 * first test keeps the messages well-formed but fills them with random senders, views, names and
 * arguments, as another player could; the game must stay in the room and still hear real calls.
 * The second sends raw bytes under a valid kind, which the game has to answer by leaving the
 * server. Fixed seeds make both repeatable.
 */
using Ferrowind.Engine.Network;
using Ferrowind.Rooms;

namespace Ferrowind.Tests;

public sealed class RoomHostileTests
{
    static readonly string[] calls = [nameof(Talker.Shouted), nameof(Talker.Named), nameof(Talker.Whispered), nameof(Talker.Announced), "Unknown", ""];

    /// The server passes on what a hostile player makes up; it vouches for nothing but the sender.
    [Fact]
    public void No_player_can_disturb_the_others_with_what_he_sends()
    {
        using var party = new RoomParty(games: 2).Play();
        var victim = party[1];
        // Real views of both players are mixed with numbers made up here, so that some messages
        // find their target and others don't.
        int[] views = [1, 2, .. RoomParty.Players(victim).Select(p => p.Object.Get<RoomObject>()!.View), Views.Number(7, 7)];
        var random = new RandomSource(1);
        var message = new MessageWriter();
        byte[] rubbish = new byte[40];
        RoomParty.Do(victim, () =>
        {
            for (int i = 0; i < 100_000; i++)
            {
                // About half of the bytes are 0 to 3, as evenly spread ones would seldom give
                // small values; the upper end of Range is excluded.
                for (int b = 0; b < rubbish.Length; b++) rubbish[b] = (byte)random.Range(0, random.Range(0f, 1f) < 0.5f ? 4 : 256);
                var made = rubbish.AsSpan(0, random.Range(0, rubbish.Length));
                int view = views[random.Range(0, views.Length)];
                if (i % 2 == 0)
                    message.Begin(Reply.Called).Byte(random.Range(0, 4))
                        .Bool(false).Int(view).Byte(random.Range(0, 256)).Text(calls[random.Range(0, calls.Length)], Limits.CallName).Bytes(made);
                else message.Begin(Reply.Streamed).Byte(1).Int(view).Short(random.Range(0, ushort.MaxValue)).Byte(made.Length).Bytes(made);
                victim.Rooms.Hear(message.Message);
            }
        });
        foreach (var player in RoomParty.Players(victim))
        {
            Assert.DoesNotContain(player.Heard, words => words.StartsWith("announced")); // for that one has to be master
            // Leftovers of the random calls would spoil the exact comparison at the end.
            player.Heard.Clear();
        }
        RoomParty.Do(party[0], () => RoomParty.Own(party[0]).Shout("still there?"));
        party.Run(0.5f);
        Assert.Equal(["still there?"], RoomParty.Players(victim)[0].Heard);
    }

    [Fact]
    public void A_server_that_talks_nonsense_is_left()
    {
        var random = new RandomSource(2);
        byte[] rubbish = new byte[60];
        using var party = new RoomParty(games: 1);
        var world = party[0];
        for (int i = 0; i < 2000 && world.Rooms.Connected; i++)
        {
            for (int b = 0; b < rubbish.Length; b++) rubbish[b] = (byte)random.Range(0, 256);
            // The first byte stays a known kind, with + 1 to include Listed, so that the nonsense
            // gets past the choice of kind and into the reading of the content.
            rubbish[0] = (byte)random.Range((int)Reply.Welcome, (int)Reply.Listed + 1);
            RoomParty.Do(world, () => world.Rooms.Hear(rubbish.AsSpan(0, random.Range(1, rubbish.Length))));
        }
        party.Run(0.1f);
        Assert.False(world.Rooms.Connected);
        // The game may refuse many messages but reports the end once.
        Assert.Single(party.Moments(world), "disconnected");
    }
}
