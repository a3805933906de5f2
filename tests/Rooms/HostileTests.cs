namespace Ferrowind.Rooms.Tests;

public sealed class HostileTests
{
    const int Messages = 1_000_000, Vandals = 8;

    [Fact]
    public void Whatever_vandals_send_the_others_play_on_and_nothing_is_left_of_it()
    {
        var house = new House();
        var (ann, bob) = (house.Visitor(), house.Visitor());
        ann.Create("honest");
        bob.Join("honest");
        ann.Inbox.Clear();
        bob.Inbox.Clear();

        var vandals = Enumerable.Range(0, Vandals).Select(seed => (Line: house.Stranger(), Mind: new Vandal(seed))).ToArray();
        int rooms = 0, cutOff = 0;
        for (int i = 0; i < Messages; i++)
        {
            var (line, mind) = vandals[i % Vandals];
            if (i < Vandals || line.Ending != null)
            {
                if (line.Ending != null) house.Return(line);
                house.Rooms.Receive(line.Line, mind.Hello);
                cutOff++;
            }
            house.Rooms.Receive(line.Line, mind.Message());
            house.Wait(1);
            line.Inbox.Clear();
            rooms = Math.Max(rooms, house.Rooms.RoomCount);

            if (i % 100 != 0) continue;
            ann.Call(Views.LastOfScene, "Shoot");
            Assert.Equal("Called 1 as master Shoot", bob.Heard());
        }
        Assert.InRange(cutOff, Messages / 100, Messages / 2);
        Assert.InRange(rooms, 3, 20);

        foreach (var (line, _) in vandals) house.Rooms.Disconnected(line.Line);
        house.Wait(61_000);
        Assert.Equal((1, 2, ""), (house.Rooms.RoomCount, house.Rooms.PlayerCount, bob.Heard()));
    }
}
