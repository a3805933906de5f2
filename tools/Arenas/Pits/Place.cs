namespace Ferrowind.Tools;

/// From: the number of the place from which it was found; -1 where players appear.
readonly record struct Place(Vector3 At, bool IsLow, int From);
