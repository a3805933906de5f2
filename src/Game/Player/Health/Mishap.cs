namespace Ferrowind;

/// What kills without any player's hand. Its number names its picture, as with weapons, and tells other games.
public enum Mishap { Blast = 500, Fall, Water, Saw, Flame, Sting }
