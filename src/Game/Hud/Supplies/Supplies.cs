namespace Ferrowind;

/// Grenades and med-kits. However many one owns, only so many can be used in one life or round.
public sealed class Supplies(InGamePlayUi display)
{
    /// An explosive was thrown, or a blade taken.
    public event Action<int>? nonLauncherWeaponFired;

    /// More rounds or pieces of a weapon: its id, and how many.
    public event Action<int, int>? weaponAmmoPurchased;

    /// In the order in which the selector offers them: frag grenades, sound waves, smoke and flash bombs.
    public Consumable[] Explosives { get; } = [.. new[] { Store.grenadeId, Store.soundWaveId, Store.smokeBombId, Store.flashBombId }
        .Select(id => new Consumable(id, () => OwnedExplosives(id)))];

    public Consumable Medkit { get; } = new(Store.medkitId, () => Profile.MedKit);

    static DataManager Store => DataManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    ExplosionPickupUI Selector => display.explosionPickupUi;

    IEnumerable<Consumable> All => Explosives.Append(Medkit);

    public Consumable? Find(int id) => All.FirstOrDefault(kind => kind.Id == id);

    // ---- Limits

    public void FetchRemoteValues()
    {
        int[] limits = [UpdateChecker.MaxGrenade, UpdateChecker.MaxSoundwave, UpdateChecker.MaxSmoke, UpdateChecker.MaxFlash];
        for (int i = 0; i < limits.Length; i++) Explosives[i].UsageLimits = limits[i];
        Medkit.UsageLimits = UpdateChecker.MaxMedKit;
        foreach (var kind in All) kind.DecreaseExtra = null; // what a gift had added is gone with the old limits
        ResetApplicableUsageLimits();
    }

    public void ResetUsageLimits()
    {
        DecreaseExtra();
        foreach (var kind in All) kind.ForgetUses();
        ResetApplicableUsageLimits();
        Selector.SetExplosivesCount();
        OfferExplosives(keepsChoice: false);
    }

    public void ResetApplicableUsageLimits()
    {
        foreach (var kind in All) kind.ResetApplicableUsageLimit();
        display.SetMedkitCountAndButton();
    }

    public void DecreaseExtra()
    {
        foreach (var kind in All)
        {
            var due = kind.DecreaseExtra;
            kind.DecreaseExtra = null;
            due?.Invoke();
        }
    }

    public void IncreaseUsageLimitBy(Consumable kind, int value, bool isChosen)
    {
        kind.UsageLimits += value;
        kind.ResetApplicableUsageLimit();
        if (kind == Medkit)
        {
            display.SetMedkitCountAndButton();
            return;
        }
        Selector.SetExplosivesCount();
        if (isChosen) Selector.Select(Array.IndexOf(Explosives, kind));
        OfferExplosives(isChosen);
    }

    /// Shows what can be thrown. The choice stays, if it may.
    public void OfferExplosives(bool keepsChoice)
    {
        Selector.Offer(Explosives.Count(kind => kind.Left > 0));
        int first = Array.FindIndex(Explosives, kind => kind.IsUsable);
        Selector.Select(keepsChoice && first >= 0 ? Selector.SelectExploItem : first);
    }

    // ---- Use

    /// Books one use; it is paid from what the player owns.
    public void Use(int id)
    {
        if (id == Medkit.Id) UseMedkit();
        else if (Find(id) is { } explosive) UseExplosive(explosive);
        Store.SaveGameData(false);
    }

    public void TellUse(int id) => nonLauncherWeaponFired?.Invoke(id);

    // ---- More of them

    public int PriceOf(int id) => id == Medkit.Id ? Store.medkitPrice : AmmoOf(id).ammoPrice;

    /// How many one gets at once.
    public int PackOf(int id) => AmmoOf(id).ammoToPurchase;

    /// One pack, or one med-kit; false when the cash doesn't suffice.
    public bool TryBuy(Consumable kind) => Wallet.TryPay(new(Cash: PriceOf(kind.Id)), () =>
    {
        if (kind == Medkit) Profile.MedKit++;
        else Add(kind.Id, PackOf(kind.Id));
    });

    /// The caller saves the profile.
    public void Add(int id, int units)
    {
        Profile.ammoCount.AddOrUpdate(id, OwnedExplosives(id) + units);
        weaponAmmoPurchased?.Invoke(id, units);
    }

    void UseMedkit()
    {
        if (Medkit.Owned <= 0) return;
        Profile.MedKit--;
        Medkit.CountUse();
        display.SetMedkitCountAndButton();
    }

    void UseExplosive(Consumable kind)
    {
        TellUse(kind.Id);
        if (kind.Owned <= 0) return;
        Profile.ammoCount.AddOrUpdate(kind.Id, kind.Owned - 1);
        kind.CountUse();
        Selector.SetExplosivesCount();
        if (!kind.IsUsable) OfferExplosives(keepsChoice: false);
    }

    /// Who has never bought any has what the table gives him.
    static int OwnedExplosives(int id) => Profile.ammoCount.Contains(id) ? Profile.ammoCount[id] : AmmoOf(id).defaultAmmo;

    static AmmoParameters AmmoOf(int id) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(id).defaultParameters.ammoParameters;
}
