namespace Ferrowind.Tests;

public sealed class SpawnPointTests
{
    const float EightMetres = 16, Stride = 0.2f, SeaBelow = 5.5f, OutOfReach = 500;

    [Fact]
    public void Each_place_is_given_once_before_any_comes_again()
    {
        using var player = new Player();
        var parent = new SceneObject("Places").Transform;
        for (int i = 1; i <= 4; i++) new SceneObject($"{i}", parent).Transform.Position = new(i * 10, 0, 0);
        var places = new SpawnPoints();
        places.Read(parent);
        for (int cycle = 0; cycle < 3; cycle++)
            Assert.Equal([0, 1, 2, 3], Enumerable.Range(0, 4).Select(_ => places.Next()).Order());
        Assert.Equal(30, places[2].X);
    }

    /// Ahead as he appears, and to all sides, for eight metres each.
    [Theory, MemberData(nameof(Arenas.ArenaTests.Mazes), MemberType = typeof(Arenas.ArenaTests))]
    public void One_can_walk_away_from_each_place_and_nobody_drowns(string maze)
    {
        using var match = Play.Match(maze).InPeace().Begin();
        using var found = new Content.Findings();
        match.Do(() =>
        {
            var (me, teams) = (MatchRun.Me, TeamManager.Instance!);
            var mover = me.Object.Get<CharacterMover>()!;
            foreach (var other in MatchRun.Manager.playerList.Values.Where(player => player != me)) other.Transform.Position = new(0, OutOfReach, 0);
            foreach (var places in new[] { MatchRun.Manager.maze!.spawnPointsParent!, teams.teamOneSpawnPoints!, teams.teamTwoSpawnPoints! })
                for (int i = 0; i < places.Count; i++)
                {
                    var place = places[i].Position;
                    float ahead = MatchRun.Manager.GetOpenHeadingAt(place);
                    for (int turn = 0; turn < 360; turn += 45)
                    {
                        float away = Walk(place, ahead + turn);
                        found.Expect(me.Transform.Position.Y > -SeaBelow, $"who turns by {turn} at {place} drowns");
                        found.Expect(away > (turn == 0 ? 5 : 0.6f), $"who turns by {turn} at {place} gets {away} away");
                    }
                }

            float Walk(Vector3 from, float heading)
            {
                var way = Vector3.Transform(Vector3.UnitZ, Orientation.FromAngles(new(0, heading, 0)));
                me.Transform.Position = from;
                for (float walked = 0; walked < EightMetres; walked += Stride)
                {
                    mover.Move(way * Stride);
                    mover.Move(-Vector3.UnitY * Stride);
                }
                return ((me.Transform.Position - from) with { Y = 0 }).Length();
            }
        });
    }

    [Fact]
    public void Who_comes_back_does_so_away_from_the_others()
    {
        using var match = Play.Match().Begin();
        match.Do(() =>
        {
            var others = MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray();
            for (int i = 0; i < others.Length; i++) others[i].ResetPlayerPosition(i % 3);
            for (int i = 0; i < 20; i++)
            {
                var place = MatchRun.Manager.GetSpawnPositionAt(MatchRun.Manager.GetNextSpawnPositionOnRespawn(MatchRun.Me), MatchRun.Me);
                Assert.All(others, other => Assert.True(Vector3.Distance(other.Transform.Position, place) >= UpdateChecker.SpawnDistance));
            }
        });
    }
}
