namespace Ferrowind;

/// Money for watching a card.
public sealed partial class MainMenuManager
{
    static DataManager Store => DataManager.Instance;

    public void OnFreeCashButtonClicked() => CashForCard("freeCash");
    public void OnFreeGoldButtonClicked() => GoldForCard("freeGold");
    public void OnFreeDiamondButtonClicked() => Reward("freeDiamond", watchVideoRewardsPopup.OpenDiamondRewardPopup, new(Diamonds: 1), 1);

    /// Each place has its own wait until the next card.
    public void CashForCard(string place) => Reward(place, watchVideoRewardsPopup.OpenCashRewardPopup, new(Cash: Store.watchVideoCash), Store.watchVideoCash);
    public void GoldForCard(string place) => Reward(place, watchVideoRewardsPopup.OpenGoldRewardPopup, new(Gold: Store.watchVideoGold), Store.watchVideoGold);

    void Reward(string place, Action<Action?, int, bool> popup, Money reward, int shown) =>
        RewardVideo(place, () => popup(() => Wallet.Pay(reward, () => CardWaits.Instance.Begin(place)), shown, false));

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
}
