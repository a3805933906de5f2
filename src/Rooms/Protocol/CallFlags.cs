namespace Ferrowind.Rooms;

[Flags]
public enum CallFlags : byte
{
    None = 0,
    /// The server hands the newest call of this name to whoever joins later, until the owner of its view has gone.
    Kept = 1,
    /// Waits in the other games until its view is there.
    Waits = 2,
}
