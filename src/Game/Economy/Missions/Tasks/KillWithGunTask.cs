namespace Ferrowind;

/// With a gun, a blade or a grenade.
public sealed class KillWithGunTask : CountingTask
{
    public override void RegisterMethods() => Player.youKilledEnemyByWeapon += KilledEnemyByWeapon;
    public override void DeregisterMethods() => Player.youKilledEnemyByWeapon -= KilledEnemyByWeapon;

    void KilledEnemyByWeapon(int weaponId)
    {
        if (weaponId == GunId) Add();
    }
}
