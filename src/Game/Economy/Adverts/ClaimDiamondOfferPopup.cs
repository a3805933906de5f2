using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// After every ten rounds: a diamond for a card. Who declines is asked once more.
public sealed class ClaimDiamondOfferPopup : Component
{
    public const string QueueName = "ClaimDiamondOfferPopup";
    const string RoundsPreference = "gamesForBonus";
    const int RoundsBetweenOffers = 9, Reward = 1;

    public SceneObject claimDiamondPopup = null!, opportunityPopup = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;

    public static ClaimDiamondOfferPopup Build(Transform screen) => Window<ClaimDiamondOfferPopup>(screen, new(520, 440), (popup, box) =>
    {
        Rays(box, 520, new(0, 26));
        Box(box, "Diamond", new(190), new(0, 26)).Picture(Lasting(Constants.Diamond));
        popup.claimDiamondPopup = Page("claimDiamondPopup", "UiThanksForPlaying", "UiDiamondOffer", popup.OnCloseButtonClicked);
        popup.opportunityPopup = Page("opportunityPopup", "UiLastChance", "UiDiamondOffer", popup.OnLeaveButtonClicked);

        SceneObject Page(string name, string title, string text, Action leave)
        {
            var page = Cover(box, name);
            Box(page, "Title", new(460, 44), new(0, -20), Anchor.Top).Headline(title, 36, align: TextAlign.Centre);
            Box(page, "Text", new(460, 26), new(0, 96), Anchor.Bottom).Sentence(text, 18, Quiet, TextAlign.Centre);
            var buttons = PopupButtons(page);
            PressButton(buttons, "UiWatch", new(200, 56), popup.WatchVideoGetFreeDiamond, kind: ButtonKind.Good, sign: "view");
            PressButton(buttons, "UiNo", new(150, 56), leave).GoesBack();
            return page.Object;
        }
    });

    /// The offer waits for its turn among the popups of the menu.
    public void CheckDiamondOfferPopup()
    {
        if (World.Preferences.GetInt(RoundsPreference) > RoundsBetweenOffers) Hub.popupSequencers.Queue(QueueName);
    }

    public void WatchVideoGetFreeDiamond() => Hub.RewardVideo("freeDiamond", WatchVideoClaim);

    public void OnCloseButtonClicked() => Show(isLastChance: true);
    public void OnLeaveButtonClicked() => Object.Active = false;

    protected override void OnEnable()
    {
        World.Preferences.Set(RoundsPreference, 0);
        Show(isLastChance: false);
    }

    protected override void OnDisable() => Hub.Live()?.popupSequencers.OpenPopupInSequence();

    void WatchVideoClaim()
    {
        Hub.watchVideoRewardsPopup.OpenDiamondRewardPopup(() => Wallet.Pay(new(Diamonds: Reward)), Reward, receivedTitle: false);
        OnLeaveButtonClicked();
    }

    void Show(bool isLastChance) => (claimDiamondPopup.Active, opportunityPopup.Active) = (!isLastChance, isLastChance);
}
