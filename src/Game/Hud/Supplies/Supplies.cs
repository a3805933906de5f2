using static Ferrowind.Explosives;

namespace Ferrowind;

/// Grenades and med-kits. However many one owns, only so many can be used in one life or round.
public sealed class Supplies(MainMenuManager hub)
{
    public const int MedkitId = 33;

    /// An explosive was thrown, or a blade taken.
    public event Action<int>? nonLauncherWeaponFired;

    /// More rounds or pieces of a weapon: its id, and how many.
    public event Action<int, int>? weaponAmmoPurchased;

    /// In the order in which they are offered. Whatever shows, sells or throws them follows this list.
    public Consumable[] Explosives { get; } =
    [
        new(Frag, UpdateChecker.MaxGrenade, OwnedExplosives)
            { Name = "Grenade", Sign = "grenade", Picture = Constants.Grenade, Key = Constants.CnThrowGrenadeInputString },
        new(Soundwave, UpdateChecker.MaxSoundwave, OwnedExplosives)
            { Name = "Soundwave", Sign = "soundwave", Picture = Constants.Soundwave, Key = Constants.CnThrowSoundwaveInputString },
        new(Smoke, UpdateChecker.MaxSmoke, OwnedExplosives)
            { Name = "Smoke", Sign = "smoke", Picture = Constants.Smokebomb, Key = Constants.CnThrowSmokeInputString },
        new(Flash, UpdateChecker.MaxFlash, OwnedExplosives)
            { Name = "Flash", Sign = "flash", Picture = Constants.Flashbomb, Key = Constants.CnThrowFlashInputString },
    ];

    public Consumable Medkit { get; } =
        new(MedkitId, UpdateChecker.MaxMedKit, _ => Profile.MedKit) { Sign = "medkit", Picture = Constants.MedKit };

    public IEnumerable<Consumable> All => Explosives.Append(Medkit);

    static DataManager Store => DataManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    ExplosionPickupUI Selector => hub.inGamePlayui.explosionPickupUi;

    public Consumable? Find(int id) => All.FirstOrDefault(kind => kind.Id == id);

    // ---- Limits

    public void FetchRemoteValues()
    {
        foreach (var kind in All) kind.ResetUsageLimit();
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
        hub.inGamePlayui.SetMedkitCountAndButton();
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
            hub.inGamePlayui.SetMedkitCountAndButton();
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
        hub.inGamePlayui.SetMedkitCountAndButton();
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
