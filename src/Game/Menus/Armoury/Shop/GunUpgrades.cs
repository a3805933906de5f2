namespace Ferrowind;

/// Better guns, for gold and some patience.
public sealed class GunUpgrades(GunSelectScripts shop)
{
    const string SkipTag = "SKip10Min";

    static GameData Profile => DataManager.Instance.Gamedata;
    static MainMenuManager Hub => MainMenuManager.Instance;

    /// A free upgrade comes first, and at once.
    public void GunUpgradeProcess(int gunId)
    {
        if (GunDeal.For(gunId) is { Upgrade: false, FreeUpgrade: false }) return;
        bool isFree = Profile.FreeGunUpgrade > 0;
        var next = GunWeaponUpgrader.Of(gunId).GetNextUpgradeParameters();
        Pay(isFree ? default : new(Gold: next.price), () =>
        {
            if (isFree) Profile.FreeGunUpgrade--;
            if (isFree || next.minutes <= 0) EndGunUpgradeTimer(gunId);
            else Order(gunId, TimeSpan.FromMinutes(next.minutes));
        });
    }

    /// For the same price once more.
    public void DeliverNow(int gunId)
    {
        if (TimerUpgrader.Instance.ReadyTimeOf(gunId) == null) return;
        Pay(new(Gold: GunWeaponUpgrader.Of(gunId).GetNextUpgradeParameters().price), () => TimerUpgrader.Instance.ClearTimerForPaidUpgrade(gunId));
        TimerUpgrader.Instance.Look();
    }

    public void Skip10Minutes(int gunId) => Hub.RewardVideo(SkipTag, () =>
    {
        Wallet.Pay(default, () => TimerUpgrader.Instance.MinusTimeFromUpgradeTimer(gunId));
        TimerUpgrader.Instance.Look();
        shop.Refresh();
    });

    /// The new level is reached. Who is in the shop sees what it brings.
    public void EndGunUpgradeTimer(int gunId)
    {
        if (shop.Object.ActiveInHierarchy) shop.gunUpgradePopup.SetUpgradeValueValues(gunId);
        var gun = GunWeaponUpgrader.Of(gunId);
        gun.GotoNextUpgrade();
        if (shop.Object.ActiveInHierarchy) shop.gunUpgradePopup.GunUpgardedSuceesfully(gunId);
        shop.Refresh();
        shop.OnUpgradeWeapon(gunId);
        GunTrade.TellUpgraded(gunId, gun.upgradeLevel);
    }

    void Pay(Money price, Action buy)
    {
        if (!Wallet.TryPay(price, buy)) Shortage.Tell(price);
        shop.Refresh();
    }

    static void Order(int gunId, TimeSpan delay)
    {
        TimerUpgrader.Instance.UnlockItem(gunId, InternetTime.CurrentUtcTime + delay);
        LNBase.ScheduleWeaponUpdgradeNotification(delay, WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunId).name ?? "");
    }
}
