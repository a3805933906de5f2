namespace Ferrowind.Rooms;

/// What came back from a directory, or why nothing did.
sealed record DirectoryAnswer(int Number, bool IsShared, (string Room, string Address)? Place = null, string? Failure = null);
