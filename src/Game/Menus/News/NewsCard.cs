namespace Ferrowind;

/// Something that the player could do right now. A watched one costs a card; the verb says what happens to the gun that it shows.
public sealed record NewsCard(string Picture, string Name, string Hint, Action Clicked, bool IsWatched = false, string Verb = "");
