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
        RewardVideo("freeCash", () => watchVideoRewardsPopup.OpenCashRewardPopup(() => Wallet.Pay(new(Cash: Store.watchVideoCash)), Store.watchVideoCash, false));

    public void OnFreeGoldButtonClicked() =>
        RewardVideo("freeGold", () => watchVideoRewardsPopup.OpenGoldRewardPopup(() => Wallet.Pay(new(Gold: Store.watchVideoGold)), Store.watchVideoGold, false));

    public void OnFreeDiamondButtonClicked() =>
        RewardVideo("freeDiamond", () => watchVideoRewardsPopup.OpenDiamondRewardPopup(() => Wallet.Pay(new(Diamonds: 1)), 1, false));

    bool Purchase(Consumable kind, Text text)
    {
        bool isPaid = Wallet.TryPay(new(Cash: PriceOf(kind.Id)), () =>
        {
            if (kind == medkit) Profile.MedKit++;
            else OnWeaponAmmoPurchased(kind.Id, AmmoOf(kind.Id).ammoToPurchase);
        });
        if (isPaid) text.Value = $"x {kind.Owned}";
        else errorPopup.OpenErrorPopup("UiNotEnoughCash");
        return isPaid;
    }

    /// Without a video one may try again.
    void RewardVideo(string tag, Action reward)
    {
        HeyzapAdManager.Instance.ViewRewardBasedVideo(reward, () => videoNotAvailablePopup.OpenVideoNotAvailablePopup(PayAfterRetry), true, tag);

        void PayAfterRetry()
        {
            videoNotAvailablePopup.OnLeaveButtonClicked();
            reward();
        }
    }

    static AmmoParameters AmmoOf(int id) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(id).defaultParameters.ammoParameters;
}
