namespace Ferrowind;

/// A way to get money: how much it brings now, and the button for it, which gets its card, its size and its place.
public sealed record Earning(string Sign, string Title, string Hint, Func<int> Amount, Func<RectTransform, Vector2, Vector2, Button> Button)
{
    /// To a screen that a match hasn't got.
    public bool LeadsAway { get; init; }

    public static Earning ByCard(Currency currency) => new("view", "UiFree", "UiWatchHint", () => currency.ForCard,
        (card, size, at) => CardButton.Build(card, currency.CardPlace, size, currency.Watch, at, Anchor.Bottom));
}
