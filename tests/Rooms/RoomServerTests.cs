using System.Net;

namespace Ferrowind.Rooms.Tests;

public sealed class RoomServerTests : IDisposable
{
    readonly RoomServer server = RoomServer.Open(IPAddress.Loopback, port: 0)!;
    readonly Caller ann, bob;

    public RoomServerTests()
    {
        (ann, bob) = (new(server), new(server));
        ann.Next(Reply.Welcome);
        bob.Next(Reply.Welcome);
    }

    public void Dispose()
    {
        ann.Dispose();
        bob.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_game_that_falls_silent_is_gone_after_five_seconds()
    {
        MeetInArena();
        Pass(4.5f);
        Assert.Equal(2, server.PlayerCount);
        Pass(1);
        Assert.Equal(1, server.PlayerCount);
        ann.Next(Reply.Left);

        void Pass(float seconds)
        {
            for (float left = seconds; left > 0; left -= 0.016f)
            {
                server.Step(16);
                ann.Step();
            }
        }
    }

    [Fact]
    public void Who_takes_nothing_in_is_cut_off_before_it_fills_the_memory()
    {
        MeetInArena();
        int calls = 0;
        for (; server.PlayerCount == 2 && calls < 5000; calls++)
        {
            ann.Call("Shoot");
            if (calls % 3 != 0) continue;
            ann.Step();
            bob.Step(isDeaf: true);
            server.Step(16);
        }
        Assert.InRange(calls, 1000, 1500);
        Assert.Null(ann.Ending);
    }

    [Fact]
    public void Long_answers_arrive_and_longer_questions_dont()
    {
        ann.Create("arena", new(Enumerable.Range(0, 4).Select(i => KeyValuePair.Create($"{i}", (object?)new string('x', 1000)))));
        ann.Next(Reply.Joined);
        bob.Send(w => w.Begin(Request.Name).Bytes(new byte[100_000]));
        bob.Enter("arena");
        Assert.InRange(bob.Next(Reply.Joined).Length, 4000, 5000);
    }

    [Theory]
    [InlineData(Limits.Protocol + 1, false, Ending.OtherProtocol)]
    [InlineData(Limits.Protocol, true, Ending.ServerStops)]
    public void Who_isnt_let_in_learns_why(int protocol, bool isClosed, Ending why)
    {
        if (isClosed) server.Close();
        server.Step(1000);
        using var late = new Caller(server, protocol);
        for (int i = 0; i < 60 && late.Ending == null; i++)
        {
            late.Step();
            server.Step(16);
        }
        Assert.Equal(why, late.Ending);
    }

    [Fact]
    public void Two_games_on_one_machine_share_the_server_of_the_first()
    {
        Assert.Null(RoomServer.Open(IPAddress.Loopback, server.Port));
        int port = server.Port;
        server.Start();
        server.Dispose();
        using var next = RoomServer.Open(IPAddress.Loopback, port);
        Assert.NotNull(next);
    }

    void MeetInArena()
    {
        ann.Create("arena", []);
        ann.Next(Reply.Joined);
        bob.Enter("arena");
        bob.Next(Reply.Joined);
        ann.Next(Reply.Came);
    }
}
