namespace Ferrowind;

/// Leaves a cloud of poison where it bursts.
public sealed class GasBomb : rocket
{
    public SceneObject gasParticles = null!;

    protected override void Burst()
    {
        base.Burst();
        var gas = Pools[Constants.BulletPoolName].Spawn(gasParticles, Transform.Position, Quaternion.Identity).Get<GasDamage>()!;
        (gas.owner, gas.sourceWeaponId) = (owner, sourceWeaponId);
    }
}
