namespace Ferrowind;

/// Rounds that lie about: the player here takes them when he walks into them.
public sealed class TriggerClip : Component
{
    /// The slot of the weapon that they fit.
    public int weaponNumber, ammo;

    protected override void OnTriggerEnter(Collider other)
    {
        if (GameManager.Instance?.LocalPlayer is not { } player || other.Object.Root != player.Object) return;
        var inventory = player.weaponManager.weaponselector;
        inventory.PickAmmo(weaponNumber, ammo);
        inventory.PlaySwitchSound();
        Pools[Constants.BulletPoolName].Despawn(Object);
    }
}
