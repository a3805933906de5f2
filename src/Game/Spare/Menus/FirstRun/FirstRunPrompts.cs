namespace Ferrowind;

public sealed partial class FirstRunPrompts
{
    const int GoldForUpgrade = 200;
    const float SecondsBeforeCalendar = 1.2f;

    static GameData Profile => DataManager.Instance.Gamedata;

    /// Whoever has fought before trains with what he has.
    static bool IsNewcomer => !TutorialPass.WasDone && Profile.GamesPlayed == 0;

    SceneObject GiftCalendar => hub.popupSequencers.GetPopupOfName(nameof(DailyGiftController)).popupPanel!;

    /// Into the training, with nothing but a gift that is due.
    public void TutorialLevelZero()
    {
        if (!TutorialPass.IsNew) return;
        if (IsNewcomer) Wallet.TryPay(Wallet.Owned with { Diamonds = 0 }, BeginAnew);
        GiftCalendar.Active = false;
        Place("UiBattle", hub.OnTutorialBattleClicked, () => { });
    }

    /// To the first weapon. An upgrade that it has already is taken back, to be made again.
    public void TutorialLevelOne()
    {
        if (!TutorialPass.IsWeaponDue) return;
        var gun = GunWeaponUpgrader.Of(DataManager.Instance.firstDayGunId);
        if (gun.upgradeLevel >= 0) Wallet.Pay(new(Gold: GoldForUpgrade), gun.ReverseGunUpgrade);
        InstantiateTutorialWeaponScreen();
    }

    /// What waits behind the calendar opens when that closes.
    public void TutorialLevelUpgradePopupEnable()
    {
        if (!TutorialPass.IsOpen || !DailyGift.IsFirstRound) return;
        hub.InvokeAction(() =>
        {
            GiftCalendar.Active = true;
            GiftCalendar.Active = false;
        }, SecondsBeforeCalendar);
    }

    public void InstantiateTutorialWeaponScreen() => Place("UiWeapons", hub.OnWeaponButtonPressed, InstantiateTutorialUpgradeScreen);
    public void InstantiateTutorialUpgradeScreen() => Place("UiUpgradeGun", hub.gunSelectScript.OnUpgradeButtonPressed, InstantiateTutorialUpgradeCloseScreen);

    void BeginAnew()
    {
        Profile.DayCount = 0;
        Profile.LastGiftDateTime = InternetTime.CurrentUtcTime.ToLocalTime().AddDays(-1);
        Profile.Level = 1;
        hub.World.Preferences.Set(LevelupgradePopup.OldLevelPreference, 1);
        hub.World.Preferences.Set(LevelupgradePopup.NewLevelPreference, 1);
        hub.popupSequencers.popups.Remove(MainmenuHeading.LevelPopup);
    }
}
