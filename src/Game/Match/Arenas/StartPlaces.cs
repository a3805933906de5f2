namespace Ferrowind;

/// Where players appear in an arena, alone and in two teams: metres east, north and up, and degrees to the left.
public sealed class StartPlaces
{
    const float Metre = 2, AboveFloor = 0.1f;

    public List<Vector4> spawn = [], team1 = [], team2 = [];

    /// By the names under which a match asks for them; none for an arena that brings its own marks.
    public static IEnumerable<(string Name, List<Transform> Places)> Build(MapRow map, Transform arena)
    {
        if (!DataTable.Read<Dictionary<string, StartPlaces>>("places", all => all).TryGetValue(map.FileName, out var places)) return [];
        return [(nameof(spawn), Stand(places.spawn)), (nameof(team1), Stand(places.team1)), (nameof(team2), Stand(places.team2))];

        List<Transform> Stand(List<Vector4> rows) => rows.ConvertAll(row =>
        {
            var place = new SceneObject("Place", arena).Transform;
            (place.Position, place.Angles) = (new Vector3(row.X, row.Z, row.Y) * Metre + Vector3.UnitY * AboveFloor, new(0, -row.W, 0));
            return place;
        });
    }
}
