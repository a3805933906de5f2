namespace Ferrowind;

/// What may lie in a gift crate.
public enum CrateGiftItem { Xpbooster, Grenade, Diamonds, Flashbomb, Smokebomb, Soundwave, Guns, Medkit }
