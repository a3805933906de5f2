using System.Numerics;

namespace Ferrowind.Tests.Arenas;

public sealed class StartPlaceTests
{
    /// With all that a match puts into the arena: a barrel in a doorway shuts it for bots.
    [Theory, MemberData(nameof(ArenaTests.Mazes), MemberType = typeof(ArenaTests))]
    public void Bots_get_about_from_wherever_they_appear(string maze)
    {
        using var match = Play.Match(maze).InPeace().Begin();
        using var _ = match.World.Enter();
        using var found = new Content.Findings();
        var teams = match.World.Scenes.First<TeamManager>()!;
        Vector3[] places = [.. new[] { match.World.Scenes.First<Maze>()!.spawnPointsParent!, teams.teamOneSpawnPoints!, teams.teamTwoSpawnPoints! }
            .SelectMany(parent => Enumerable.Range(0, parent.Count).Select(i => parent[i].Position))];
        var way = new List<Vector3>();
        foreach (var place in places)
            found.Expect(places.Count(other => Leads(place, other) && Leads(other, place)) > places.Length / 2, $"shut in at {place}");

        bool Leads(Vector3 from, Vector3 to) => match.World.Navigation.Path(from, to, way);
    }
}
