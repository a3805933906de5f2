using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells how much of one kind of money is missing, and offers ways to get it. It closes as soon as there is enough.
public abstract class NotEnoughPopup : Component
{
    const float Head = 104, Foot = 96, Margin = 30;

    Text missingText = null!;
    Currency currency = null!;
    int price;

    public void OnCloseButtonClicked() => Object.Active = false;

    protected static T Build<T>(Transform screen, string term, Currency currency, Vector2 size, Action<RectTransform, Action> ways) where T : NotEnoughPopup =>
        Window<T>(screen, size, (popup, box) =>
        {
            popup.currency = currency;
            PopupTitle(box, term);
            popup.missingText = Box(box, "Missing", new(size.X - 60, 26), new(0, -66), Anchor.Top).Sentence("", 18, Quiet, TextAlign.Centre);
            ways(Box(box, "Ways", size - new Vector2(2 * Margin, Head + Foot), new(0, -Head), Anchor.Top), popup.OnCloseButtonClicked);
            PressButton(PopupButtons(box), "UiBack", new(170, 50), popup.OnCloseButtonClicked, sign: "back").GoesBack();
        }, waits: false);

    protected void Open(int price)
    {
        this.price = price;
        ShowMissing();
        Object.Active = true;
    }

    protected override void OnEnable() => Wallet.Changed += OnMoneyChanged;
    protected override void OnDisable() => Wallet.Changed -= OnMoneyChanged;

    void OnMoneyChanged()
    {
        if (currency.Owned >= price) OnCloseButtonClicked();
        else ShowMissing();
    }

    void ShowMissing() => missingText.Value = $"{Currency.Format(price - currency.Owned)} {World.Texts.Translate("UiMissing")}";
}
