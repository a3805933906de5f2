namespace Ferrowind;

/// The place in the loadout that a weapon takes. Premium ones are bought with diamonds.
public enum WeaponCategory { None, Primary, Secondary, Explosive, PremiumPrimary, PremiumSecondary }
