using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Two large cards: to host a game, or to join one.
static class EntranceScreen
{
    const float Gap = 28, Inset = 14, PictureHeight = 190, Fall = 40;

    static readonly Vector2 card = new(430, 420);

    public static void Build(RectTransform all)
    {
        var place = MapTable.Hidden<LANCreateJoinPanel>(all);
        place.With<LANCreateJoinPanel>((panel, _) =>
        {
            var page = MapTable.Page(place, out panel.bgImage);
            Box(page, "Title", new(600, 44), default, Anchor.Top).Headline("UiLocalGames", 40, align: TextAlign.Centre);
            var cards = Box(page, "Cards", new(2 * card.X + Gap, card.Y), default, Anchor.Bottom);
            var host = Card(cards, "UiHostGame", "RUIN", "UiHost", "play", ButtonKind.Primary, panel.OnPrivateButtonClicked, Anchor.Left, 0);
            Note(host, "UiDeathMatch");
            Card(cards, "UiJoinGame", "DARKCITY", "UiJoin", "squad", ButtonKind.Good, panel.OnJoinButtonClicked, Anchor.Right, 0.08f);
        });
    }

    static Button Card(RectTransform cards, string term, string picture, string button, string sign, ButtonKind kind, Action clicked, Vector2 side, float delay)
    {
        var panel = Panel(cards, term, card, default, side);
        panel.Object.Add<Glides>(glides => (glides.from, glides.delay) = (new(0, -Fall), delay));
        var window = Box(panel, "Picture", new(card.X - 2 * Inset, PictureHeight), new(0, -Inset), Anchor.Top);
        Cover(window, "Place").Picture(Lasting("MapImage/" + picture)).Fit = ImageFit.Cut;
        ShadeBottom(window, 110);
        Box(window, "Label", new(card.X - 60, 46), new(14, 6), Anchor.BottomLeft).Headline(term, 42);
        var aim = Box(panel, "Aim", new(card.X - 56, 76), new(0, -PictureHeight - Inset - 18), Anchor.Top).Sentence(term + "Aim", 17, Quiet);
        (aim.Wraps, aim.Stands) = (true, TextHeight.Top);
        return PressButton(panel, button, new(card.X - 2 * Inset - 12, 74), clicked, new(0, 24), Anchor.Bottom, kind, sign, letters: 42);
    }
}
