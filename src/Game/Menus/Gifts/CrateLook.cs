namespace Ferrowind;

/// How a crate is offered: the first word of its pictures, terms for its name, for what it is and for its button, its light,
/// and pictures of what may be inside.
public sealed record CrateLook(string Pictures, string Name, string Hint, string Button, Colour Light, string[] Inside);
