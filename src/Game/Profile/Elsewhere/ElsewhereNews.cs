namespace Ferrowind;

/// What the player should know of his other computers, and where to look. With another state it asks which one he wants to go on with.
public sealed record ElsewhereNews(string Term, string Place, SavedGame? Other = null);
