using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A small plate that leads straight to what it names.
public sealed class NotificationPrefab : Component
{
    public const float Gap = 12;
    public const int PerLine = 4;
    const float WordsFrom = 122;

    static readonly Vector2 size = new((NewsFeedPanel.Width - (PerLine - 1) * Gap) / PerLine, 76);

    public static void Build(RectTransform cards, NewsCard card) => SceneObject.Build(() => Box(cards, card.Name, size).With<NotificationPrefab>((_, place) =>
    {
        place.Surface(World.Current.Assets.Load<Sprite>("skin/veil")).BorderScale = 0.6f;
        var picture = Box(place, "Picture", new(106, 66), new(8, 0), Anchor.Left).Picture(null);
        picture.Fit = ImageFit.Whole;
        picture.Load(card.Picture);
        float drop = card.Verb == "" ? 0 : 7;
        if (card.Verb != "") Box(place, "Verb", new(120, 18), new(WordsFrom, 24), Anchor.Left).Headline(card.Verb, 16, Amber);
        var name = Box(place, "Name", new(size.X - WordsFrom - 38, 28), new(WordsFrom, 11 - drop), Anchor.Left).Headline("", 25);
        (name.Value, name.Fits) = (card.Name, true);
        var hint = Box(place, "Hint", new(size.X - WordsFrom - 10, 18), new(WordsFrom, -13 - drop), Anchor.Left).Sentence("", 13, Quiet);
        (hint.Value, hint.Fits) = (card.Hint, true);
        Sign(place, card.IsWatched ? "view" : "next", 24, new(-8, 11 - drop), Anchor.Right, Amber);
        place.Clicks(card.Clicked);
    }));
}
