namespace Ferrowind;

/// The arenas, in the order in which they are offered.
public sealed class MapHolder
{
    static readonly WorldValue<MapHolder> instance = new(() => DataTable.Read<MapHolder>("maps", table => table.maps));

    public List<MapRow> maps = [];

    public static MapHolder Instance => instance.Value;
}
