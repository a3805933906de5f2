namespace Ferrowind;

/// The way to what the player uses up.
public sealed partial class MainMenuManager
{
    public event Action<int>? nonLauncherWeaponFired
    {
        add => Supplies.nonLauncherWeaponFired += value;
        remove => Supplies.nonLauncherWeaponFired -= value;
    }

    public event Action<int, int>? weaponAmmoPurchased
    {
        add => Supplies.weaponAmmoPurchased += value;
        remove => Supplies.weaponAmmoPurchased -= value;
    }

    public Supplies Supplies => field ??= new(this);

    public Consumable fragGrenade => Supplies.Explosives[0];
    public Consumable sw => Supplies.Explosives[1];
    public Consumable sb => Supplies.Explosives[2];
    public Consumable fb => Supplies.Explosives[3];
    public Consumable medkit => Supplies.Medkit;

    public void FetchRemoteValues() => Supplies.FetchRemoteValues();
    public void ResetUsageLimits() => Supplies.ResetUsageLimits();
    public void ResetApplicableUsageLimits() => Supplies.ResetApplicableUsageLimits();

    public void IncreaseFragGrenadeUsageLimitBy(int value, bool ischk) => Supplies.IncreaseUsageLimitBy(fragGrenade, value, ischk);
    public void IncreaseSoundwaveUsageLimitBy(int value, bool ischk) => Supplies.IncreaseUsageLimitBy(sw, value, ischk);
    public void IncreaseSmokeUsageLimitBy(int value, bool ischk) => Supplies.IncreaseUsageLimitBy(sb, value, ischk);
    public void IncreaseFlashUsageLimitBy(int value, bool ischk) => Supplies.IncreaseUsageLimitBy(fb, value, ischk);
    public void IncreaseMedkitUsageLimitBy(int value) => Supplies.IncreaseUsageLimitBy(medkit, value, isChosen: false);

    public void OnNonLauncherWeaponFired(int weaponId) => Supplies.Use(weaponId);
    public void OnNonLauncherWeaponUsedEvent(int weaponId) => Supplies.TellUse(weaponId);
    public void OnCheckExplosionAvailableOrNot(bool ischk) => Supplies.OfferExplosives(ischk);

    public void OnWeaponAmmoPurchased(int id, int units) => Supplies.Add(id, units);

    public int PriceOf(int id) => Supplies.PriceOf(id);

    /// One pack, or one med-kit. The text shows how many there are then; false when the cash doesn't suffice.
    public bool Purchase(Consumable kind, Text text)
    {
        bool isPaid = Supplies.TryBuy(kind);
        if (isPaid) text.Value = $"x {kind.Owned}";
        else Shortage.Tell(new(Cash: Supplies.PriceOf(kind.Id)));
        return isPaid;
    }
}
