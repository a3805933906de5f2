namespace Ferrowind.Careless;

/// A mishap, whom it befalls, and when.
sealed record Cell(Mishap Mishap, Whose Whose, Moment Moment);
