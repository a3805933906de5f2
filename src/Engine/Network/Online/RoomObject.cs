namespace Ferrowind.Engine.Network;

/// An object that all games of a room know by the same number.
public sealed class RoomObject : Component
{
    [NotCopied] int view;
    [NotCopied] NetworkBehaviour[]? speakers;

    /// Set a spawned object's number inside SceneObject.Build: so it knows its owner before anything in it runs. Those of a scene are numbered by themselves.
    public int View
    {
        get => view;
        set
        {
            World.Rooms.Objects.Remove(this);
            (view, Owner) = (value, World.Rooms.OwnerOf(value));
            World.Rooms.Objects.Add(this);
        }
    }

    /// Null for what stands in a scene.
    [field: NotCopied] public RoomPlayer? Owner { get; private set; }

    internal NetworkBehaviour[] Speakers => speakers ??= Array.FindAll(Object.GetAll<NetworkBehaviour>(), speaker => speaker is IRoomBehaviour);

    internal IRoomStream? Stream => Array.Find(Speakers, speaker => speaker is IRoomStream) as IRoomStream;

    /// The number of the last stream, sent or received.
    [field: NotCopied] internal ushort? Streamed { get; set; }

    protected override void OnDestroy() => World.Rooms.Objects.Remove(this);
}
