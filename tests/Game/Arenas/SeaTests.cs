using System.Numerics;

namespace Ferrowind.Tests.Arenas;

public sealed class SeaTests
{
    [Fact]
    public void Who_steps_off_the_quay_drowns_and_comes_back()
    {
        using var match = Play.Match("OilfactoryMaze", minutes: 5).InPeace().Begin();
        match.Run(1);
        match.Do(() =>
        {
            MatchRun.Me.Transform.Position = new(6, 0.2f, -47.6f);
            MatchRun.Me.Transform.Angles = new(0, 180, 0);
        });
        match.World.Input.Script.Down(Key.W);
        match.RunUntil(() => !MatchRun.Me.IsAlive(), 10);
        match.World.Input.Script.Up(Key.W);
        Assert.InRange(match.Ask(() => MatchRun.Me.Transform.Position.Y), -10, -4);
        match.RunUntil(() => MatchRun.Me.IsAlive() && MatchRun.Me.Transform.Position.Y > -1, 20);
    }
}
