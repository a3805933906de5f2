namespace Ferrowind;

/// Kills with other weapons neither count nor break the row.
public sealed class KillInRowWithGunTask : RowTask
{
    public override void RegisterMethods()
    {
        base.RegisterMethods();
        Player.youKilledEnemyByWeapon += OnKilledEnemyByWeapon;
    }

    public override void DeregisterMethods()
    {
        base.DeregisterMethods();
        Player.youKilledEnemyByWeapon -= OnKilledEnemyByWeapon;
    }

    void OnKilledEnemyByWeapon(int weaponId)
    {
        if (weaponId == GunId) Add();
    }
}
