using System.Numerics;

namespace Ferrowind.Tests.Arenas;

public sealed class WatchTowerTests
{
    const int Sides = 8;
    const float Before = 4, OnTop = 2.5f, Aside = 0.8f, Carried = 4, StillWalking = 2.5f, Fade = 1;

    /// He walks on while the screen is dark, and must not walk into the way back.
    [Theory, InlineData("OilfactoryMaze"), InlineData("RuinMaze")]
    public void Whoever_is_carried_up_or_down_stays_there(string maze)
    {
        using var match = Play.Match(maze, minutes: 30).InPeace().Begin();
        using var found = new Content.Findings();
        match.Run(1);
        match.Do(() => match.World.Scenes.First<creeper>()?.Object.Destroy()); // the scorpion would push him
        var ways = match.Ask(() => match.World.Objects.All<WatchTowerClimbHelper>().ToArray());
        Assert.NotEmpty(ways);
        foreach (var way in ways)
        {
            var (entry, foot) = match.Ask(() => (way.Transform.Position, way.Transform.Position - Vector3.UnitY * way.Transform.LocalScale.Y));
            int arrived = 0;
            for (int side = 0; side < Sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
                Vector3 outwards = new(sin, 0, cos), across = new(cos, 0, -sin), start = default;
                if (!match.Ask(() => match.World.Navigation.Nearest(foot + outwards * (way.climbingUp ? Before : OnTop), Aside, out start))) continue;
                foreach (float aside in new[] { -Aside, Aside })
                {
                    int times = TimesCarried(start, entry + across * aside);
                    found.Expect(times < 2, $"{(way.climbingUp ? "up" : "down")} from {start} to {entry + across * aside}: carried {times} times");
                    arrived += times;
                }
            }
            found.Expect(arrived > 0, $"nobody gets {(way.climbingUp ? "up" : "down")} at {entry}");
        }

        // He arrives with the way back before him, and goes there only after he has stopped.
        foreach (var way in ways.Where(way => way.climbingUp))
        {
            var (entry, arrival) = match.Ask(() => (way.Transform.Position, way.climbUpTeleportPoint!.Position));
            var back = ways.Where(other => !other.climbingUp).MinBy(other => Vector3.Distance(other.Transform.Position, arrival))!.Transform.Position;
            int times = TimesCarried(entry, entry + back - arrival);
            found.Expect(times == 1, $"towards the way back at {back}: carried {times} times");
            times = TimesCarried(arrival, back);
            found.Expect(times == 1, $"down from {arrival}: carried {times} times");
        }

        int TimesCarried(Vector3 start, Vector3 aim)
        {
            match.Do(() =>
            {
                MatchRun.Me.Transform.Position = start;
                MatchRun.Me.Transform.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(aim.X - start.X, aim.Z - start.Z)), 0);
            });
            int times = 0;
            float height = start.Y;
            match.World.Input.Script.Down(Key.W);
            match.Hold(Watch, StillWalking);
            match.World.Input.Script.Up(Key.W);
            match.Hold(Watch, Fade);
            return times;

            void Watch()
            {
                float now = MatchRun.Me.Transform.Position.Y;
                if (MathF.Abs(now - height) > Carried) times++;
                height = now;
            }
        }
    }
}
