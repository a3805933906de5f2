namespace Ferrowind.Tests;

/// What happens in a round, and may end it.
public enum Ending { Clock, AllOthersDead, Gate, FirstLeaves, GuestLeaves, OneComesLate, AllButOneLeave }
