using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// The objects that can be spoken to in a room.
sealed class RoomObjects(World world)
{
    readonly Dictionary<int, RoomObject> byView = [];

    public Dictionary<int, RoomObject>.ValueCollection All => byView.Values;
    public bool HasNew { get; set; }

    public RoomObject? Find(int view) => byView.GetValueOrDefault(view);

    /// Who has a number keeps it: no stranger takes the place of an object by spawning another one.
    public void Add(RoomObject known)
    {
        if (known.View != 0) byView.TryAdd(known.View, known);
        HasNew = true;
    }

    public void Remove(RoomObject gone)
    {
        if (Find(gone.View) == gone) byView.Remove(gone.View);
    }

    /// What still stands in the scene belongs to the room that was left, and hears nothing of another one.
    public void Clear() => byView.Clear();

    /// Equal scenes are built in the same order in all games, so that equal objects get equal numbers.
    public void NumberPlaced()
    {
        int view = 0;
        foreach (var placed in world.Objects.All<RoomObject>())
            if (placed.View <= Views.LastOfScene && !placed.Object.Root.IsKept && ++view <= Views.LastOfScene) placed.View = view;
    }

    public RoomObject[] Of(RoomPlayer owner) => [.. All.Where(known => known.Owner == owner)];
    public RoomObject[] OfPlayers() => [.. All.Where(known => known.Owner != null)];

    public static void Destroy(RoomObject[] gone)
    {
        foreach (var one in gone)
            if (!one.IsDestroyed) one.Object.DestroyNow();
    }
}
