namespace Ferrowind.Rooms;

[Flags]
public enum RoomFlags : byte
{
    None = 0,
    /// Listed, and offered to random joins.
    Visible = 1,
    /// Lets new players in.
    Open = 2,
}
