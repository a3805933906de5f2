using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// Somebody in this game's room. The same object as long as he stays.
public sealed class RoomPlayer
{
    readonly Room room;
    readonly SharedValues values;

    internal RoomPlayer(Room room, int number, string name, Properties values)
    {
        (this.room, Number, Name) = (room, number, name);
        this.values = new(room.Line, number, values);
    }

    public int Number { get; }
    public string Name { get; }
    public bool IsLocal => Number == room.OwnNumber;
    public bool IsMaster => Number == room.Master;

    public Properties Values => values.Own;

    /// Tells the others what they don't know yet. A value of null takes a property away; one that is missing stays.
    public void Set(Properties all) => values.Set(all);

    internal void Take(Properties change) => values.Take(change);
}
