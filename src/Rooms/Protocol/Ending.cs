namespace Ferrowind.Rooms;

/// Why the server ends a connection or doesn't accept it: the one byte that goes with the farewell.
public enum Ending : byte { OtherProtocol = 1, Malformed, TooMuch, Silent, ServerFull, ServerStops }
