namespace Ferrowind;

/// What a shot or a blast does to something that can explode: the message "TakeDamage".
public readonly record struct ExplosionDamage(int damage, int shooterId);
