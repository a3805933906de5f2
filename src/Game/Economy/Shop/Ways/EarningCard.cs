using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// One way to get money, and how much it brings. What brings nothing now can't be pressed.
public sealed class EarningCard : Component
{
    // Sizes are those of the largest card; smaller ones shrink with all that is on them.
    const float FullWidth = 280, FullHeight = 462, WidestButton = 280, SmallestLetters = 13;

    Earning earning = null!;
    Text number = null!;
    Button button = null!;

    public static void Build(RectTransform page, Vector2 size, Vector2 at, Currency currency, Earning earning)
    {
        float unit = MathF.Min(size.Y / FullHeight, size.X / FullWidth);
        Panel(page, earning.Title + "Card", size, at, Anchor.TopLeft).With<EarningCard>((shown, card) =>
        {
            shown.earning = earning;
            Box(card, "Title", new(size.X - 24, 38 * unit), new(0, -18 * unit), Anchor.Top)
                .Headline(earning.Title, 34 * unit, align: TextAlign.Centre).Fits = true;
            Rays(card, 340 * unit, new(0, 48 * unit));
            Box(card, "Picture", new(180 * unit), new(0, 48 * unit)).Picture(Lasting(currency.Picture));
            var mark = Box(card, "Mark", new(58 * unit), new(78 * unit, -8 * unit));
            mark.Picture(null, Amber);
            Sign(mark, earning.Sign, 44 * unit, colour: Night);
            shown.number = Box(card, "Amount", new(size.X - 40, 56 * unit), new(0, 140 * unit), Anchor.Bottom).Headline("", 56 * unit, Amber, TextAlign.Centre);
            var hint = Box(card, "Hint", new(size.X - 24, 22), new(0, 106 * unit), Anchor.Bottom)
                .Sentence(earning.Hint, MathF.Max(SmallestLetters, 15 * unit), Quiet, TextAlign.Centre);
            hint.Fits = true;
            shown.button = earning.Button(card, new(MathF.Min(WidestButton, size.X - 40), 66 * unit), new(0, 24 * unit));
        });
    }

    protected override void OnEnable()
    {
        Wallet.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Wallet.Changed -= Refresh;

    void Refresh()
    {
        int amount = earning.Amount();
        number.Value = $"+{Currency.Format(amount)}";
        if (amount == 0) button.Interactable = false;
        else if (button.Object.Get<CardButton>() == null) button.Interactable = true;
        button.Object.Active = !earning.LeadsAway || GameManager.Instance == null;
    }
}
