namespace Ferrowind;

/// Explosives and med-kits for cash, in the menus and between two lives.
public sealed partial class MainMenuManager
{
    /// More rounds or pieces of a weapon: its id, and how many.
    public event Action<int, int>? weaponAmmoPurchased;

    /// One pack, or one med-kit. False when the cash doesn't suffice.
    public bool OnSupplyPurchase(int id)
    {
        var profile = DataManager.Instance.Gamedata;
        int price = PriceOf(id);
        if (profile.Cash < price) return false;
        profile.Cash -= price;
        if (id == medkit.Id) profile.MedKit++;
        else OnWeaponAmmoPurchased(id, AmmoOf(id).ammoToPurchase);
        DataManager.Instance.SaveGameData(false);
        return true;
    }

    public int PriceOf(int id) => id == medkit.Id ? DataManager.Instance.medkitPrice : AmmoOf(id).ammoPrice;

    public void OnWeaponAmmoPurchased(int id, int units)
    {
        DataManager.Instance.Gamedata.ammoCount.AddOrUpdate(id, OwnedExplosives(id) + units);
        weaponAmmoPurchased?.Invoke(id, units);
    }

    static AmmoParameters AmmoOf(int id) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(id).defaultParameters.ammoParameters;
}
