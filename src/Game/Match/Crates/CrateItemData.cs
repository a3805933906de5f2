namespace Ferrowind;

/// So many of something, or the gun with that id.
public sealed class CrateItemData
{
    public CrateGiftItem crateGiftItem;
    public int value;

    public string Picture => crateGiftItem switch
    {
        CrateGiftItem.Xpbooster => Constants.Exp,
        CrateGiftItem.Grenade => Constants.Grenade,
        CrateGiftItem.Diamonds => Constants.Diamond,
        CrateGiftItem.Flashbomb => Constants.Flashbomb,
        CrateGiftItem.Smokebomb => Constants.Smokebomb,
        CrateGiftItem.Soundwave => Constants.Soundwave,
        CrateGiftItem.Medkit => Constants.MedKit,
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
}

/// What may lie in a gift crate.
public enum CrateGiftItem { Xpbooster, Grenade, Diamonds, Flashbomb, Smokebomb, Soundwave, Guns, Medkit }
