namespace Ferrowind.Careless;

/// What may befall a player among others.
enum Mishap { Slow, Freeze2, Freeze7, Freeze15, Cut3, Cut12, BadLine, Closed, GoneAndBack, Death }
