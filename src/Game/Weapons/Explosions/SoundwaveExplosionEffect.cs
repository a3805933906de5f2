namespace Ferrowind;

/// A blast like any other; that it was sound is known by its weapon.
public sealed class SoundwaveExplosionEffect : explosionForce;
