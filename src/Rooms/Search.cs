namespace Ferrowind.Rooms;

/// Somebody looks for any room of a kind, and may wait for one until then.
sealed record Search(Guest Guest, string Kind, int Maximum, long Until);
