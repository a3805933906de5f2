namespace Ferrowind.Engine;

/// What ends a timed routine early.
public enum Life
{
    /// Nothing: it outlives objects and scenes, and must test what it touches.
    Free,
    /// The object no longer exists when a step is due.
    UntilDestroyed,
    /// The object is gone or hidden when a step is due; hiding it in between does not matter.
    WhileActive,
    /// The object is hidden or destroyed, at once.
    StopsWithObject,
}
