namespace Ferrowind;

/// Explosives and med-kits for cash, in the menus and between two lives.
public sealed partial class MainMenuManager
{
    /// More rounds or pieces of a weapon: its id, and how many.
    public event Action<int, int>? weaponAmmoPurchased;

    static GameData Profile => DataManager.Instance.Gamedata;
    static DataManager Store => DataManager.Instance;

    // One pack, or one med-kit. The text shows how many there are then; false when the cash doesn't suffice.
    public bool OnGrenadePurchase(Text text) => Purchase(fragGrenade, text);
    public bool OnSoundWavePurchase(Text text) => Purchase(sw, text);
    public bool OnSmokeBombPurchase(Text text) => Purchase(sb, text);
    public bool OnFlashBombPurchase(Text text) => Purchase(fb, text);
    public bool OnMedKitPurchase(Text text) => Purchase(medkit, text);

    public int PriceOf(int id) => id == medkit.Id ? DataManager.Instance.medkitPrice : AmmoOf(id).ammoPrice;

    public void OnWeaponAmmoPurchased(int id, int units)
    {
        DataManager.Instance.Gamedata.ammoCount.AddOrUpdate(id, OwnedExplosives(id) + units);
        weaponAmmoPurchased?.Invoke(id, units);
    }

    public void OnFreeCashButtonClicked() =>
        RewardVideo("freeCash", () => watchVideoRewardsPopup.OpenCashRewardPopup(() => Profile.Cash += Store.watchVideoCash, Store.watchVideoCash, false));

    public void OnFreeGoldButtonClicked() =>
        RewardVideo("freeGold", () => watchVideoRewardsPopup.OpenGoldRewardPopup(() => Profile.Gold += Store.watchVideoGold, Store.watchVideoGold, false));

    public void OnFreeDiamondButtonClicked() =>
        RewardVideo("freeDiamond", () => watchVideoRewardsPopup.OpenDiamondRewardPopup(() => Profile.Diamond++, 1, false));

    bool Purchase(Consumable kind, Text text)
    {
        int price = PriceOf(kind.Id);
        if (Profile.Cash < price)
        {
            errorPopup.OpenErrorPopup("UiNotEnoughCash");
            return false;
        }
        Profile.Cash -= price;
        if (kind == medkit) Profile.MedKit++;
        else OnWeaponAmmoPurchased(kind.Id, AmmoOf(kind.Id).ammoToPurchase);
        Store.SaveGameData(false);
        text.Value = $"x {kind.Owned}";
        return true;
    }

    /// Without a video one may try again.
    void RewardVideo(string tag, Action reward)
    {
        HeyzapAdManager.Instance.ViewRewardBasedVideo(Pay, () => videoNotAvailablePopup.OpenVideoNotAvailablePopup(PayAfterRetry), true, tag);

        void Pay()
        {
            reward();
            Store.SaveGameData(false);
        }

        void PayAfterRetry()
        {
            videoNotAvailablePopup.OnLeaveButtonClicked();
            Pay();
        }
    }

    static AmmoParameters AmmoOf(int id) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(id).defaultParameters.ammoParameters;
}
