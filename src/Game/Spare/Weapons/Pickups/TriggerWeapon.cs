namespace Ferrowind;

/// A weapon that lies about: from now on the player comes to it when he goes through his weapons.
public sealed class TriggerWeapon : grenadepickup
{
    /// Its slot.
    public int weaponNumber;

    protected override void Give(weaponselector inventory)
    {
        if (weaponNumber >= 0 && weaponNumber < inventory.HaveWeapons.Length) inventory.HaveWeapons[weaponNumber] = true;
    }
}
