namespace Ferrowind.Engine.Services;

/// What an advert shows: the path of a picture, and words over its lower edge.
public sealed record AdvertCard(string Title, string Text, string? Picture = null);
