using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

static class PlayPanel
{
    public const string AnyMap = "RandomMap";
    const int TilesInRow = 4;
    const float Gap = 14;

    static readonly Vector2 mapTile = new(214, 124), modeTile = new(250, 62);

    static readonly (string Name, string Sign)[] modes =
        [("TeamdeathMatch", "armour"), ("DeathMatch", "skull"), ("HardcoreMode", "fire"), ("SurvivalMatch", "gate")];

    public static SelectGameMode Build(RectTransform screen, MainMenuManager hub)
    {
        var place = Cover(screen, nameof(SelectGameMode));
        place.Picture(null, Night.WithAlpha(0.45f));
        return place.With<SelectGameMode>((play, _) =>
        {
            (play.highlightColor, play.normalColor) = (Colour.White, new(0.45f, 0.5f, 0.6f, 0.9f));
            Maps(place, play, hub.mapName);
            Modes(place, play);
            PressButton(place, "UiPlayOffline", new(300, 76), play.OnPlayOfflineButtonClilcked, new(-36, 28), Anchor.BottomRight, ButtonKind.Primary, "play", letters: 42);
        });
    }

    static void Maps(RectTransform place, SelectGameMode play, List<string> maps)
    {
        var column = Box(place, "Maps", new(4 * mapTile.X + 3 * Gap, 420), new(36, -116), Anchor.TopLeft);
        column.Object.Add<Glides>(glides => glides.from = new(-80, 0));
        Box(column, "Title", new(500, 40), default, Anchor.TopLeft).Headline("UiChooseMap", 34);
        foreach (string map in maps.Append(AnyMap))
        {
            int number = play.mapsList.Count;
            var at = new Vector2(number % TilesInRow, -(number / TilesInRow)) * (mapTile + new Vector2(Gap)) - new Vector2(0, 48);
            var picture = MapHolder.Instance.Find(map) is { } row ? World.Current.Assets.Load<Sprite>(row.Picture) : null;
            play.mapsList.Add(Tile(column, map, mapTile, at, () => play.OnSelectMap(number), tile =>
            {
                if (picture != null) Cover(tile, "Picture", 3, 3, 3, 3).Picture(picture).Fit = ImageFit.Cut;
                else Sign(tile, "map", 54, new(0, 12), colour: Quiet);
                ShadeBottom(Cover(tile, "Foot", 3, 3, 3, 3), 56);
                Box(tile, "Label", new(mapTile.X - 24, 30), new(12, 6), Anchor.BottomLeft).Headline("Ui" + map, 26);
            }));
        }
    }

    static void Modes(RectTransform place, SelectGameMode play)
    {
        var column = Box(place, "Modes", new(modeTile.X, 420), new(-36, -116), Anchor.TopRight);
        column.Object.Add<Glides>(glides => glides.from = new(80, 0));
        Box(column, "Title", new(modeTile.X, 40), default, Anchor.TopLeft).Headline("UiChooseMode", 34);
        foreach (var (name, sign) in modes)
        {
            int number = play.offlineMode.Count;
            play.offlineMode.Add(Tile(column, name, modeTile, new(0, -48 - number * (modeTile.Y + Gap)), Choose, tile =>
            {
                Sign(tile, sign, 34, new(14, 0), Anchor.Left);
                Cover(tile, "Label", left: 62, right: 34).Headline("Ui" + name, 26).Fits = true;
            }));

            void Choose()
            {
                play.OnSelectMode(number);
                play.SetGameMode(name);
            }
        }
    }

    static Image Tile(RectTransform column, string name, Vector2 size, Vector2 at, Action clicked, Action<RectTransform> fill)
    {
        var tile = Box(column, name, size, at, Anchor.TopLeft);
        var frame = tile.Surface(World.Current.Assets.Load<Sprite>("boxstock"));
        var mark = Cover(tile, "Chosen");
        fill(tile);
        Box(mark, "Corner", new(28), new(-6, -6), Anchor.TopRight).Picture(null, Amber);
        Sign(mark, "tick", 22, new(-9, -9), Anchor.TopRight, Night);
        tile.Clicks(clicked);
        return frame;
    }
}
