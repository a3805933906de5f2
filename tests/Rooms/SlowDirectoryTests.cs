namespace Ferrowind.Rooms.Tests;

public sealed class SlowDirectoryTests
{
    readonly SlowDirectory directory = new();
    readonly House house;
    readonly Visitor ann;

    public SlowDirectoryTests()
    {
        house = new(directory);
        ann = house.Visitor();
        ann.Create("arena");
    }

    [Fact]
    public void A_player_waits_a_second_for_it_at_most()
    {
        house.Wait(900);
        Assert.Empty(ann.Inbox);
        house.Wait(200);
        Assert.Equal("arena", ann.Joined());
        ann.Send(w => w.Begin(Request.Leave).Bool(false));
        ann.JoinRandom(); // it is known to be slow
        Assert.Equal(Refusal.NothingOffered, ann.Refused(Request.JoinRandom));
    }

    [Fact]
    public async Task A_name_for_somebody_who_has_gone_is_given_back()
    {
        house.Rooms.Disconnected(ann.Line);
        directory.Grant();
        await house.Until(() => directory.Forgotten.Count > 0);
        Assert.Equal(0, house.Rooms.RoomCount);
    }
}
