namespace Ferrowind;

/// Other ways to a weapon than the player's own choice.
public sealed partial class WeaponManager
{
    /// A lent gun has gone back: whoever holds it goes on with his former one as soon as his hands are free.
    public void OnRentOver(int weaponId)
    {
        WeaponSetManager.Instance.OnRentOver(weaponId);
        if (IsChosen(weaponId)) OnWeaponRequested(GunSlots.InPlaceOf(weaponId));
    }
}
