namespace Ferrowind.Engine.Navigation;

/// Triangles, three corners each, of something that stands in an arena. A closed convex shape is filled.
internal readonly record struct StandingShape(Vector3[] Corners, bool IsFilled);
