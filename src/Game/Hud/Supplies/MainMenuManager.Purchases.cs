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

    public void OnFreeCashButtonClicked() => Reward("freeCash", watchVideoRewardsPopup.OpenCashRewardPopup, new(Cash: Store.watchVideoCash), Store.watchVideoCash);
    public void OnFreeGoldButtonClicked() => Reward("freeGold", watchVideoRewardsPopup.OpenGoldRewardPopup, new(Gold: Store.watchVideoGold), Store.watchVideoGold);
    public void OnFreeDiamondButtonClicked() => Reward("freeDiamond", watchVideoRewardsPopup.OpenDiamondRewardPopup, new(Diamonds: 1), 1);

    void Reward(string place, Action<Action?, int, bool> popup, Money reward, int shown) =>
        RewardVideo(place, () => popup(() => Wallet.Pay(reward, () => CardWaits.Instance.Begin(place)), shown, false));

    bool Purchase(Consumable kind, Text text)
    {
        bool isPaid = Wallet.TryPay(new(Cash: PriceOf(kind.Id)), () =>
        {
            if (kind == medkit) Profile.MedKit++;
            else OnWeaponAmmoPurchased(kind.Id, AmmoOf(kind.Id).ammoToPurchase);
        });
        if (isPaid) text.Value = $"x {kind.Owned}";
        else Shortage.Tell(new(Cash: PriceOf(kind.Id)));
        return isPaid;
    }

    /// Without a video one may try again.
    public void RewardVideo(string tag, Action reward)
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
