namespace Ferrowind;

public sealed partial class DataManager
{
    /// Once, as a thank-you for an account.
    public void LoginReward() => MainMenuManager.Instance.watchVideoRewardsPopup.OpenDiamondRewardPopup(
        () => Wallet.Pay(new(Diamonds: diamondRewardFirstLogin)), diamondRewardFirstLogin, receivedTitle: true);
}
