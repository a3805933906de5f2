namespace Ferrowind;

/// A bomb from the sky: it hurts everybody, and nobody is credited with it.
public sealed class AirRaidExplosionEffect : explosionForce
{
    protected override void ExplosionEffect()
    {
        Burst();
        sourceWeaponId = DataManager.Instance.Live()?.explosionId ?? 0;
        Harm(shooter: null, passesRules: true);
    }
}
