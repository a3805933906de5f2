namespace Ferrowind.Engine.Network;

/// The second field of every message on the local network.
enum FrameKind : ushort { None = 0, Call = 2, Command = 5, Event = 7, Variables = 8 }
