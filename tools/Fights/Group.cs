namespace Ferrowind.Fights;

/// Rounds that are counted together.
readonly record struct Group(string Player, GameMode Mode);
