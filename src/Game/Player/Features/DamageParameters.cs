namespace Ferrowind;

/// One hit.
public struct DamageParameters
{
    public const int Head = 3;

    /// Khudkushi is death by one's own fault: nobody gets the credit.
    public enum DamageType { bullet, explosion, melee, projectile, particle, khudkushi }

    /// As the weapon deals it, before armour, head shots and modes.
    public float damage;

    /// The part of the body: 3 is the head.
    public int detectedAccessoryNo;

    /// The weapon's id, or that of exploding scenery.
    public int sourceId;

    /// What it was, when no weapon did it.
    public Mishap? mishap;

    /// The shooter.
    public Transform? originalSource;
    public DamageType damageType;

    public readonly bool IsHeadShot => detectedAccessoryNo == Head;
}
