namespace Ferrowind;

/// An enemy of whom a bot is aware, and where he was last.
public readonly record struct NoticedTarget(TargetEntry Entry, Vector3 LastKnownPosition);
