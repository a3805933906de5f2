namespace Ferrowind.Engine.Navigation;

/// A corner of a path. Onward says how one gets from here to the next, unless by walking.
internal readonly record struct Waypoint(Vector3 Place, CrossingKind? Onward = null);
