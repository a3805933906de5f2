namespace Ferrowind;

/// Takes a part off each hit.
public sealed class DamageReductionEffect(float percent)
{
    readonly float reductionValue = percent / 100;

    public float GetAffectedDamage(float damage) => damage - damage * reductionValue;
}
