namespace Ferrowind.Tests;

/// The ways into a match. Private rooms and the local network know death match only.
public enum Road { Alone, QuickPlay, Room, PrivateRoom, LocalNetwork }
