namespace Ferrowind;

/// A soldier of this match, and all that others need to make the same one.
sealed record SpawnedPlayer(RoomPlayer Owner, PlayerManager Player, int CharacterId, int ViewId, string Name);
