namespace Ferrowind.Engine.Navigation;

/// A way that is no walk: a ladder, a jump, a drop from a ledge.
public readonly record struct Crossing(Vector3 From, Vector3 To, CrossingKind Kind);
