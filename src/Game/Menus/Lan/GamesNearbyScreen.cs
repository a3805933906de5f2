using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Places for the games that are heard, and a word of help as long as there are none.
static class GamesNearbyScreen
{
    const int Places = 8, PlacesInRow = 4;
    const float Gap = 12, HeadHeight = 50;

    public static readonly Vector2 tile = new((MapTable.page.X - (PlacesInRow - 1) * Gap) / PlacesInRow, 222);

    public static void Build(RectTransform all)
    {
        var place = MapTable.Hidden<LANJoinGamePanel>(all);
        place.With<LANJoinGamePanel>((panel, _) =>
        {
            var page = MapTable.Page(place, out var table);
            table.Sprite = Lasting(LANCreateJoinPanel.Background);
            Sign(page, "arcs", 30, new(2, -6), Anchor.TopLeft, Amber).Object.Add<Turns>(turns => turns.degreesPerSecond = -120);
            Box(page, "Title", new(500, 42), new(44, 0), Anchor.TopLeft).Headline("UiGamesNearby", 38);
            LobbyMainMenu.Build(page);
            panel.searchingArea = Cover(page, "SearchingArea", top: HeadHeight);
            for (int i = 0; i < Places; i++)
            {
                var free = Box(panel.searchingArea, "Place", tile,
                    new Vector2(i % PlacesInRow, -(i / PlacesInRow)) * (tile + new Vector2(Gap)), Anchor.TopLeft);
                free.Picture(null, Night.WithAlpha(0.55f));
                Sign(free, "soundwave", 44, colour: Paper.WithAlpha(0.16f));
            }
            panel.searching = Searching(page).Object;
        });
    }

    static RectTransform Searching(RectTransform page)
    {
        var help = Panel(page, "Searching", new(600, 290), new(0, -HeadHeight / 2));
        var rings = Box(help, "Rings", new(84), new(0, -36), Anchor.Top);
        var outer = Sign(rings, "arc", 84, colour: Amber);
        outer.Object.Add<Turns>(turns => turns.degreesPerSecond = -150);
        Sign(rings, "soundwave", 40);
        Box(help, "Title", new(500, 40), new(0, -138), Anchor.Top).Headline("UiSearchingGames", 40, align: TextAlign.Centre);
        var hint = Box(help, "Hint", new(480, 60), new(0, 38), Anchor.Bottom).Sentence("", 17, Quiet, TextAlign.Centre);
        hint.Wraps = true;
        help.Object.Add<SearchHint>(search => search.words = hint.Object.Add<LocalizedText>());
        return help;
    }
}
