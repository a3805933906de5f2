namespace Ferrowind.Engine.Storage;

/// The first byte of each saved value.
enum Kind : byte { Nothing, Bool, Int, Byte, Float, Text, Date, Vector, List, Map, Record }
