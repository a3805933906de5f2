namespace Ferrowind;

public enum WeaponType { Melee, Placements, Thrown, Range }
