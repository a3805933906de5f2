namespace Ferrowind;

/// A character in the list of those whom bots may target.
public sealed record TargetEntry(int UniqueId, int TeamId, Transform Transform, TargetScript Script);
