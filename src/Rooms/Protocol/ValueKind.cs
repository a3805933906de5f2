namespace Ferrowind.Rooms;

/// Stands before each value of a property.
enum ValueKind : byte { Nothing, False, True, Int, Text }
