namespace Ferrowind;

/// Prices that the tables know: the profile store, where the game reads them, takes them over at the start.
public sealed class ContentPrices
{
    static readonly WorldValue<ContentPrices> instance = new(() => DataTable.Read<ContentPrices>("crates", table => table.menuCrates));

    public List<MenuCrate> menuCrates = [];

    public static List<MenuCrate> Crates => instance.Value.menuCrates;

    public static void HandTo(DataManager store)
    {
        var rentCrate = Crates[CrateScript.RentCrate];
        (store.rentCratePrice, store.rentCrateTimeInMinute, store.rentableGunsFromCrate) =
            (rentCrate.rentCratePrice, rentCrate.rentCrateTimeInMinute, rentCrate.guns);
        store.medkitPrice = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(store.medkitId).defaultParameters.ammoParameters.ammoPrice;
    }
}

public sealed class MenuCrate
{
    public int rentCratePrice;
    public float rentCrateTimeInMinute, cooldownMinutes;

    /// Of which one is lent.
    public List<int> guns = [];
}
