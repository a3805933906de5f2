namespace Ferrowind;

/// So many of something, or the gun with that id.
public sealed class CrateItemData
{
    static readonly Dictionary<CrateGiftItem, int> supplies = new()
    {
        [CrateGiftItem.Grenade] = Explosives.Frag, [CrateGiftItem.Flashbomb] = Explosives.Flash, [CrateGiftItem.Smokebomb] = Explosives.Smoke,
        [CrateGiftItem.Soundwave] = Explosives.Soundwave, [CrateGiftItem.Medkit] = Supplies.MedkitId,
    };

    public CrateGiftItem crateGiftItem;
    public int value;

    /// None for what isn't thrown or used up.
    public Consumable? Supply => supplies.TryGetValue(crateGiftItem, out int kind) ? MainMenuManager.Instance.Supplies.Find(kind) : null;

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
}

/// What may lie in a gift crate.
public enum CrateGiftItem { Xpbooster, Grenade, Diamonds, Flashbomb, Smokebomb, Soundwave, Guns, Medkit }
