namespace Ferrowind;

/// The arenas, in the order in which they are offered.
public sealed class MapHolder
{
    static readonly WorldValue<MapHolder> instance = new(() => DataTable.Read<MapHolder>("maps", table => table.maps));

    public List<MapRow> maps = [];

    /// Names under which older matches know an arena.
    public Dictionary<string, string> secondNames = [];

    /// By their numbers: those without a gate.
    public List<int> notAllowedMapInSurvival = [];

    public static MapHolder Instance => instance.Value;

    public MapRow? Find(string mazeName) => maps.Find(map => map.mazeName == secondNames.GetValueOrDefault(mazeName, mazeName));
}
