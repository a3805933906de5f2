using static Ferrowind.Skin;

namespace Ferrowind;

/// Shows with a flash what was just given: for a card that was watched, or for something else.
public sealed class WatchVideoRewardsPopup : Component
{
    public RewardLayout watchedRewardCash = null!, watchedRewardGold = null!, watchedReward1Diamond = null!;

    /// Runs once, when the player closes the popup.
    public Action? methodAfterClose;

    public static WatchVideoRewardsPopup Build(Transform screen) => Window<WatchVideoRewardsPopup>(screen, new(460, 380), (popup, box) =>
    {
        popup.Object.Get<Page>()!.leave = popup.OnCloseButtonClicked;
        popup.watchedRewardCash = RewardLayout.Build(box, Constants.MaxCash);
        popup.watchedRewardGold = RewardLayout.Build(box, Constants.Gold);
        popup.watchedReward1Diamond = RewardLayout.Build(box, Constants.Diamond);
        PressButton(box, "Collect", new(220, 56), popup.OnCloseButtonClicked, new(0, 28), Anchor.Bottom, ButtonKind.Primary).GoesBack();
    });

    public void OpenCashRewardPopup(Action? reward, int cValue, bool receivedTitle) =>
        Open(watchedRewardCash, reward, World.Texts.Count(cValue, "UiCash"), receivedTitle);

    public void OpenGoldRewardPopup(Action? reward, int gValue, bool receivedTitle) =>
        Open(watchedRewardGold, reward, World.Texts.Count(gValue, "UiGold"), receivedTitle);

    public void OpenDiamondRewardPopup(Action? reward, int dValue, bool receivedTitle) =>
        Open(watchedReward1Diamond, reward, World.Texts.Count(dValue, "UiDiamonds"), receivedTitle);

    public void OnCloseButtonClicked()
    {
        var after = methodAfterClose;
        methodAfterClose = null;
        after?.Invoke();
        Object.Active = false;
    }

    protected override void OnDisable()
    {
        methodAfterClose = null;
        foreach (var layout in new[] { watchedRewardCash, watchedRewardGold, watchedReward1Diamond }) layout.Object.Active = false;
    }

    /// The reward is given as the popup opens, not as it closes. Whoever plays by now, since his match has begun behind the card, has no time to look.
    void Open(RewardLayout layout, Action? reward, string amount, bool receivedTitle)
    {
        bool isPlaying = GameManager.Instance != null && InGamePlayUi.Instance.Object.ActiveInHierarchy;
        if (!isPlaying)
        {
            layout.Show(amount, receivedTitle);
            Object.Active = true;
        }
        reward?.Invoke();
    }
}
