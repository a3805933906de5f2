using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Who is about to leave may still double the reward of the round.
public sealed class DidNotClaimBonusPopup : Component
{
    public SceneObject opportunityPopup = null!, afterClaimBonusPopup = null!;
    public Text rewardXpText = null!, rewardCashText = null!, rewardGoldText = null!, rewardDiamondText = null!;
    public Text expTextStatus = null!, expRatioText = null!;
    public Image xpSlider = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;

    public static DidNotClaimBonusPopup Build(Transform screen) => Window<DidNotClaimBonusPopup>(screen, new(640, 380), (popup, box) =>
    {
        var rewards = Box(box, "Rewards", new(0, 56), new(0, 24)).Row(gap: 14);
        (popup.rewardXpText, popup.rewardCashText, popup.rewardGoldText, popup.rewardDiamondText) = Rewards(rewards, 56);
        popup.xpSlider = Gauge(box, "xpSlider", new(380, 12), new(0, -34));
        popup.expRatioText = Box(box, "expRatioText", new(190, 20), new(-95, -54)).Sentence("", 14, Quiet);
        popup.expTextStatus = Box(box, "expTextStatus", new(190, 20), new(95, -54)).Sentence("", 14, align: TextAlign.Right);

        var offer = Page("opportunityPopup", "UiLastChance", "UiRewardNotDoubled");
        PressButton(offer, "UiDouble", new(190, 56), popup.OnX2ClaimButtonClicked, kind: ButtonKind.Good, sign: "view");
        PressButton(offer, "UiLeave", new(190, 56), popup.OnLeaveButtonClick).GoesBack();
        popup.opportunityPopup = offer.Parent!.Object;

        var thanks = Page("afterClaimBonusPopup", "UiRewardDoubled", "UiRewardPaidTwice");
        PressButton(thanks, "UiContinue", new(190, 56), popup.OnCloseButtonClick, kind: ButtonKind.Primary).GoesBack();
        popup.afterClaimBonusPopup = thanks.Parent!.Object;

        RectTransform Page(string name, string title, string text)
        {
            var page = Cover(box, name);
            Box(page, "Title", new(580, 44), new(0, -20), Anchor.Top).Headline(title, 36, align: TextAlign.Centre);
            Box(page, "Text", new(560, 26), new(0, -76), Anchor.Top).Sentence(text, 18, Quiet, TextAlign.Centre);
            return PopupButtons(page);
        }
    });

    protected override void OnEnable()
    {
        ShowReward(Hub.scoreboardPanel.Total);
        Turn(isDoubled: false);
    }

    public void OnX2ClaimButtonClicked() => ScoreboardPanel.WatchToDouble(DoubleReward);

    public void OnLeaveButtonClick()
    {
        Object.Active = false;
        Hub.inGamePlayui.OnDisconnectFromDidNotClaim();
    }

    public void OnCloseButtonClick() => Object.Active = false;

    void DoubleReward()
    {
        var scoreboard = Hub.scoreboardPanel;
        if (!scoreboard.didNotClaimBonus) return;
        scoreboard.On2xBonusProcess();
        ShowReward(scoreboard.Total.Times(2));
        Turn(isDoubled: true);
    }

    void Turn(bool isDoubled) => (opportunityPopup.Active, afterClaimBonusPopup.Active) = (!isDoubled, isDoubled);

    void ShowReward(RoundReward reward)
    {
        rewardXpText.Value = $"{reward.Experience:0.#}";
        (rewardCashText.Value, rewardGoldText.Value, rewardDiamondText.Value) = ($"{reward.Cash}", $"{reward.Gold}", $"{reward.Diamonds}");
        var scoreboard = Hub.scoreboardPanel;
        scoreboard.ShowBooster(expTextStatus);
        (xpSlider.FillAmount, expRatioText.Value) = (scoreboard.xpSlider.FillAmount, scoreboard.expRatioText.Value);
    }
}
