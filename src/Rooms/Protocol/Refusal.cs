namespace Ferrowind.Rooms;

/// Why a game gets no room. It is still connected.
public enum Refusal : byte { Full = 1, NotFound, Closed, NameTaken, NothingOffered, OtherVersion }
