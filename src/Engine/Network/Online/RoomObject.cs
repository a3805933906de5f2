namespace Ferrowind.Engine.Network;

/// An object that all games of a room know by the same number.
public sealed class RoomObject : Component
{
    public int View { get; internal set; }
}
