using Ferrowind.Rooms.Service;
using StackExchange.Redis;

namespace Ferrowind.Rooms.Tests;

/// Two servers, a and b, with one directory.
public sealed class FleetTests : IDisposable
{
    readonly Redis redis = new();
    readonly SharedDirectory directoryOfA, directoryOfB;
    readonly House a, b;

    public FleetTests()
    {
        (directoryOfA, directoryOfB) = (new(redis.Place, "a:1"), new(redis.Place, "b:1"));
        (a, b) = (new(directoryOfA, "a:1"), new(directoryOfB, "b:1"));
    }

    public void Dispose()
    {
        directoryOfA.Dispose();
        directoryOfB.Dispose();
        redis.Dispose();
    }

    [RedisFact]
    public async Task A_room_on_another_server_is_found_by_kind_and_name_and_its_name_is_taken()
    {
        var ann = a.Visitor();
        ann.Create("arena", maximum: 2);
        await Heard(a, ann);
        Assert.Equal("arena", ann.Joined());

        var bob = b.Visitor();
        bob.Create("arena");
        await Heard(b, bob);
        Assert.Equal(Refusal.NameTaken, bob.Refused(Request.Create));
        bob.Join("arena");
        await Heard(b, bob);
        Assert.Equal(("a:1", "arena"), Elsewhere(bob));
        bob.JoinRandom(maximum: 2);
        await Heard(b, bob);
        Assert.Equal(("a:1", "arena"), Elsewhere(bob));

        var second = a.Visitor();
        second.Join("arena");
        await Heard(a, second);
        foreach (var (house, late) in new[] { (a, a.Visitor()), (b, bob) })
        {
            late.JoinRandom(maximum: 2);
            await Heard(house, late);
            Assert.Equal(Refusal.NothingOffered, late.Refused(Request.JoinRandom));
        }
    }

    [RedisFact]
    public async Task Friends_who_look_at_the_same_moment_meet_from_whatever_server()
    {
        var (ann, bob) = (a.Visitor(), b.Visitor());
        ann.JoinRandom(maximum: 2);
        bob.JoinRandom(maximum: 2);
        await a.Until(() =>
        {
            b.Wait(5);
            return ann.Inbox.Count + bob.Inbox.Count > 0;
        });
        var (first, second) = ann.Inbox.Count > 0 ? (ann, bob) : (bob, ann);
        Assert.Equal(Refusal.NothingOffered, first.Refused(Request.JoinRandom));
        first.Create("arena", maximum: 2);
        await a.Until(() =>
        {
            b.Wait(5);
            return second.Inbox.Count > 0;
        });
        Assert.Equal((first == ann ? "a:1" : "b:1", "arena"), Elsewhere(second));
    }

    /// All come past it, and those to whom it is of no use meet on its server.
    [RedisFact]
    public async Task A_room_of_no_use_keeps_nobody_apart()
    {
        var (stranger, ann, bob, bobThere) = (a.Visitor(), a.Visitor(), b.Visitor(), a.Visitor());
        stranger.Create("trap");
        await Heard(a, stranger);
        ann.JoinRandom();
        await Heard(a, ann);
        Assert.Equal("trap", ann.Joined());
        ann.Send(w => w.Begin(Request.Leave).Bool(false));
        ann.JoinRandom();
        await Heard(a, ann);
        Assert.Equal(Refusal.NothingOffered, ann.Refused(Request.JoinRandom));
        ann.Create("arena");
        await Heard(a, ann);

        bob.JoinRandom();
        await Heard(b, bob);
        Assert.Equal(("a:1", "trap"), Elsewhere(bob));
        bobThere.Join("trap");
        await Heard(a, bobThere);
        Assert.Equal("trap", bobThere.Joined());
        bobThere.Send(w => w.Begin(Request.Leave).Bool(false));
        bobThere.JoinRandom();
        await Heard(a, bobThere);
        Assert.Equal("arena", bobThere.Joined());
    }

    [RedisFact]
    public async Task A_full_server_offers_its_rooms_only_to_its_own_players()
    {
        a.Desk.HasSpace = false;
        var (ann, bob, cid) = (a.Visitor(), a.Visitor(), b.Visitor());
        ann.Create("arena");
        await Heard(a, ann);
        bob.JoinRandom();
        await Heard(a, bob);
        Assert.Equal("arena", bob.Joined());
        cid.JoinRandom();
        await Heard(b, cid);
        Assert.Equal(Refusal.NothingOffered, cid.Refused(Request.JoinRandom));
    }

    [RedisFact]
    public async Task What_a_dead_server_has_told_ends_by_itself()
    {
        var (ann, bob) = (a.Visitor(), b.Visitor());
        ann.Create("arena");
        await Heard(a, ann);
        using var connection = await ConnectionMultiplexer.ConnectAsync(redis.Place);
        var database = connection.GetDatabase();
        var keys = connection.GetServer(redis.Place).Keys().ToArray();
        Assert.Equal(2, keys.Length);
        foreach (var key in keys) Assert.InRange(database.KeyTimeToLive(key)!.Value.TotalSeconds, 1, 15);

        // The name has ended, and another server still offers rooms of this kind.
        database.KeyDelete(keys.Single(key => key.ToString().StartsWith("room", StringComparison.Ordinal)));
        bob.JoinRandom();
        await Heard(b, bob);
        Assert.Equal(Refusal.NothingOffered, bob.Refused(Request.JoinRandom));
        Assert.False(database.KeyExists(keys[0]) || database.KeyExists(keys[1]));
    }

    [RedisFact]
    public async Task Without_the_directory_each_server_goes_on_alone_and_tells_everything_when_it_is_back()
    {
        redis.Stop();
        var (ann, bob) = (a.Visitor(), a.Visitor());
        ann.Create("arena");
        await Heard(a, ann);
        bob.JoinRandom();
        await Heard(a, bob);
        Assert.Equal(("arena", "arena"), (ann.Joined(), bob.Joined()));
        Assert.Single(a.Log);

        redis.StartAgain();
        await a.Until(() =>
        {
            a.Wait(5000);
            return a.Log.Count == 2;
        });
        var cid = b.Visitor();
        cid.Join("arena");
        await b.Until(() =>
        {
            if (!cid.Inbox.TryDequeue(out var message)) return false;
            b.Wait(500);
            cid.Join("arena");
            return (Reply)message[0] == Reply.Elsewhere;
        });
    }

    static (string, string) Elsewhere(Visitor visitor)
    {
        var elsewhere = visitor.Take(Reply.Elsewhere);
        return (elsewhere.Text(99), elsewhere.Text(99));
    }

    static Task Heard(House house, Visitor visitor) => house.Until(() => visitor.Inbox.Count > 0);
}
