namespace Ferrowind;

/// However many grenades and med-kits one owns, only so many can be used in one life or round. The hub counts them, since it outlives the matches.
public sealed partial class MainMenuManager
{
    public Consumable fragGrenade => Explosives[0];
    public Consumable sw => Explosives[1];
    public Consumable sb => Explosives[2];
    public Consumable fb => Explosives[3];
    public Consumable medkit => field ??= new(DataManager.Instance.medkitId, () => DataManager.Instance.Gamedata.MedKit);

    /// What takes back the raised limits of the running round.
    public Action? decreaseExtraGreande, decreaseExtraFlash, decreaseExtraMedkit, decreaseExtraSmoke, decreaseExtraSoundwave;

    /// An explosive was thrown, or a blade taken.
    public event Action<int>? nonLauncherWeaponFired;

    /// In the order in which the selector offers them.
    public Consumable[] Explosives => field ??= [.. new[]
    {
        DataManager.Instance.grenadeId, DataManager.Instance.soundWaveId, DataManager.Instance.smokeBombId, DataManager.Instance.flashBombId,
    }.Select(id => new Consumable(id, () => OwnedExplosives(id)))];

    ExplosionPickupUI Selector => inGamePlayui.explosionPickupUi;

    public void FetchRemoteValues()
    {
        fragGrenade.UsageLimits = UpdateChecker.MaxGrenade;
        sw.UsageLimits = UpdateChecker.MaxSoundwave;
        sb.UsageLimits = UpdateChecker.MaxSmoke;
        fb.UsageLimits = UpdateChecker.MaxFlash;
        medkit.UsageLimits = UpdateChecker.MaxMedKit;
        ResetApplicableUsageLimits();
    }

    public void ResetUsageLimits()
    {
        DecreaseExtraExplosives();
        foreach (var kind in Explosives) kind.ForgetUses();
        medkit.ForgetUses();
        ResetApplicableUsageLimits();
        Selector.SetExplosivesCount();
        OnCheckExplosionAvailableOrNot(false);
    }

    public void ResetApplicableUsageLimits()
    {
        foreach (var kind in Explosives) kind.ResetApplicableUsageLimit();
        medkit.ResetApplicableUsageLimit();
        inGamePlayui.SetMedkitCountAndButton();
    }

    public void IncreaseFragGrenadeUsageLimitBy(int value, bool ischk) => IncreaseUsageLimitBy(fragGrenade, value, ischk);
    public void IncreaseSoundwaveUsageLimitBy(int value, bool ischk) => IncreaseUsageLimitBy(sw, value, ischk);
    public void IncreaseSmokeUsageLimitBy(int value, bool ischk) => IncreaseUsageLimitBy(sb, value, ischk);
    public void IncreaseFlashUsageLimitBy(int value, bool ischk) => IncreaseUsageLimitBy(fb, value, ischk);

    public void IncreaseMedkitUsageLimitBy(int value)
    {
        medkit.UsageLimits += value;
        medkit.ResetApplicableUsageLimit();
        inGamePlayui.SetMedkitCountAndButton();
    }

    /// Books one use; it is paid from what the player owns.
    public void OnNonLauncherWeaponFired(int weaponId)
    {
        if (weaponId == medkit.Id) UseMedkit();
        else if (Array.Find(Explosives, kind => kind.Id == weaponId) is { } explosive) UseExplosive(explosive);
        DataManager.Instance.SaveGameData(false);
    }

    public void OnNonLauncherWeaponUsedEvent(int weaponId) => nonLauncherWeaponFired?.Invoke(weaponId);

    /// Offers what can be thrown. The choice stays, if it may.
    public void OnCheckExplosionAvailableOrNot(bool ischk)
    {
        int kinds = Explosives.Count(kind => kind.Left > 0);
        Selector.Offer(kinds);
        if (ischk) CheckExplosiveUiInGameplay1();
        else CheckExplosiveUiInGameplay();
    }

    public void CheckExplosiveUiInGameplay() => Selector.Select(Array.FindIndex(Explosives, kind => kind.IsUsable));
    public void CheckExplosiveUiInGameplay1() => Selector.Select(Explosives.Any(kind => kind.IsUsable) ? Selector.SelectExploItem : ExplosionPickupUI.Nothing);

    public void DecreaseExtraExplosives()
    {
        var due = decreaseExtraGreande + decreaseExtraFlash + decreaseExtraMedkit + decreaseExtraSmoke + decreaseExtraSoundwave;
        decreaseExtraGreande = decreaseExtraFlash = decreaseExtraMedkit = decreaseExtraSmoke = decreaseExtraSoundwave = null;
        due?.Invoke();
    }

    void IncreaseUsageLimitBy(Consumable kind, int value, bool isChosen)
    {
        kind.UsageLimits += value;
        kind.ResetApplicableUsageLimit();
        Selector.SetExplosivesCount();
        if (isChosen) Selector.Select(Array.IndexOf(Explosives, kind));
        OnCheckExplosionAvailableOrNot(isChosen);
    }

    void UseMedkit()
    {
        if (medkit.Owned <= 0) return;
        DataManager.Instance.Gamedata.MedKit--;
        medkit.CountUse();
        inGamePlayui.SetMedkitCountAndButton();
    }

    void UseExplosive(Consumable kind)
    {
        OnNonLauncherWeaponUsedEvent(kind.Id);
        if (kind.Owned <= 0) return;
        DataManager.Instance.Gamedata.ammoCount.AddOrUpdate(kind.Id, kind.Owned - 1);
        kind.CountUse();
        Selector.SetExplosivesCount();
        if (!kind.IsUsable) OnCheckExplosionAvailableOrNot(false);
    }

    /// Who has never bought any has what the table gives him.
    static int OwnedExplosives(int id)
    {
        var owned = DataManager.Instance.Gamedata.ammoCount;
        return owned.Contains(id) ? owned[id] : WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(id).defaultParameters.ammoParameters.defaultAmmo;
    }
}
