namespace Ferrowind.Tests;

public sealed class SpawnPointTests
{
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
