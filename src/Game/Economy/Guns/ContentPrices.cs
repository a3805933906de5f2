namespace Ferrowind;

/// Prices that the tables know: the profile store, where the game reads them, takes them over at the start.
public sealed class ContentPrices
{
    public List<MenuCrate> menuCrates = [];

    public static void HandTo(DataManager store)
    {
        var rentCrate = DataTable.Read<ContentPrices>("crates", table => table.menuCrates).menuCrates[0];
        (store.rentCratePrice, store.rentCrateTimeInMinute) = (rentCrate.rentCratePrice, rentCrate.rentCrateTimeInMinute);
        store.medkitPrice = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(store.medkitId).defaultParameters.ammoParameters.ammoPrice;
    }
}
