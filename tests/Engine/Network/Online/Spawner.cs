using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// Brings a game's player into all games of its room.
sealed class Spawner : NetworkBehaviour, IRoomBehaviour
{
    public void SpawnOwn() => Send(Spawn, World.Rooms.NewView(), World.Rooms.Me!);
    public void SpawnAgain(RoomObject known) => Send(Spawn, known.View, known.Owner!);

    [Room(By = By.Anybody, To = To.All, Waits = true)]
    public void Spawn(int view, RoomPlayer? owner)
    {
        if (owner == null || World.Objects.All<RoomObject>().Exists(known => known.View == view)) return;
        SceneObject.Build(() =>
        {
            var player = new SceneObject("player");
            player.Add<Talker>();
            player.Add<RoomObject>(self => self.View = view);
            return player;
        });
    }
}
