namespace Ferrowind.Engine.Network;

/// A component that speaks with its twins in the other games of an online room.
public abstract class RoomBehaviour : Component
{
    /// This game moves the object, the others follow.
    public bool IsMine { get; internal set; }
}
