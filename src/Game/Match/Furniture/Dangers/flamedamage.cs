namespace Ferrowind;

/// A flame burns like poison, but only while it reaches out.
public sealed class flamedamage : GasDamage
{
    public Collider? damageCollider;

    protected override bool Burns => damageCollider is { Enabled: true };
    protected override Mishap? Nobodys => Mishap.Flame;
}
