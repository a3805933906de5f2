namespace Ferrowind;

/// So many of something, or the gun with that id.
public sealed class CrateItemData
{
    public CrateGiftItem crateGiftItem;
    public int value;

    /// None for what isn't thrown or used up.
    public Consumable? Supply => crateGiftItem switch
    {
        CrateGiftItem.Grenade => Kind(Explosives.Frag),
        CrateGiftItem.Flashbomb => Kind(Explosives.Flash),
        CrateGiftItem.Smokebomb => Kind(Explosives.Smoke),
        CrateGiftItem.Soundwave => Kind(Explosives.Soundwave),
        CrateGiftItem.Medkit => Kind(Supplies.MedkitId),
        _ => null,
    };

    public string Picture => Supply?.Picture ?? crateGiftItem switch
    {
        CrateGiftItem.Xpbooster => Constants.Exp,
        CrateGiftItem.Diamonds => Constants.Diamond,
        _ => $"GunImage/{value}",
    };

    public string Label => crateGiftItem switch
    {
        CrateGiftItem.Xpbooster => "2x Booster",
        CrateGiftItem.Diamonds => $"x{value} Diamond",
        CrateGiftItem.Flashbomb => $"x{value} FlashBomb",
        CrateGiftItem.Smokebomb => $"x{value} SmokeBomb",
        CrateGiftItem.Soundwave => $"x{value} SoundWave",
        CrateGiftItem.Guns => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(value).name ?? "",
        _ => $"x{value} {crateGiftItem}",
    };

    static Consumable? Kind(int id) => MainMenuManager.Instance.Supplies.Find(id);
}

/// What may lie in a gift crate.
public enum CrateGiftItem { Xpbooster, Grenade, Diamonds, Flashbomb, Smokebomb, Soundwave, Guns, Medkit }
