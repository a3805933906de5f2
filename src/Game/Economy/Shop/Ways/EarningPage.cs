using static Ferrowind.Skin;

namespace Ferrowind;

/// Three ways to more cash or gold: a card to watch, rewards that wait to be doubled, and the next round.
static class EarningPage
{
    public static readonly Vector2 PopupSize = new(860, 520);

    static MainMenuManager Hub => MainMenuManager.Instance;

    /// The action closes what the page is on, when the player goes elsewhere.
    public static void Build(RectTransform page, Currency currency, Action leave)
    {
        Earning[] ways =
        [
            Earning.ByCard(currency),
            new("gift", "UiDoubleRewards", "UiDoubleHint", () => currency.InDoubleRewards,
                (card, size, at) => PressButton(card, "UiDouble", size, () => ShowDoubleRewards(leave), at, Anchor.Bottom)),
            new("cup", "UiRoundPay", "UiVictoryHint", () => currency.ForVictory,
                (card, size, at) => PressButton(card, "UiBattle", size, Fight, at, Anchor.Bottom, sign: "play"))
                { LeadsAway = true },
        ];
        var size = new Vector2((page.SizeDelta.X - (ways.Length - 1) * ShopScreen.Gap) / ways.Length, page.SizeDelta.Y);
        for (int i = 0; i < ways.Length; i++) EarningCard.Build(page, size, new(i * (size.X + ShopScreen.Gap), 0), currency, ways[i]);

        void Fight()
        {
            leave();
            Hub.ReturnToDashboard();
            Hub.OnBatteleButtonPressed();
        }
    }

    public static void ShowDoubleRewards(Action leave)
    {
        leave();
        Hub.missionPanelUi.On2xClaimButtonPressedForMainMenu();
    }
}
