using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// What the lobby tells of a room.
public sealed record RoomInfo(string Name, int Players, int Maximum, Properties Shown);
