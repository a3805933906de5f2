using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// On the left the arenas, on the right all else that one decides who opens a match.
static class MatchSetupScreen
{
    const float Gap = 12, TilesHeight = 104, PanelWidth = 372, Edge = 3, RowHeight = 44, SliderHeight = 26, Knob = 18;

    /// What only some matches ask for, the last argument puts into further rows.
    public static void Build<T>(RectTransform all, string title, string create, Action<T, Func<string, RectTransform>>? askMore = null)
        where T : MatchSetupPanel
    {
        var place = MapTable.Hidden<T>(all);
        place.With<T>((setup, _) =>
        {
            var page = MapTable.Page(place, out var table);
            table.Sprite = Lasting(LANCreateJoinPanel.Background);
            float width = MapTable.page.X - PanelWidth - 2 * Gap;
            Chosen(page, setup, new(width, MapTable.page.Y - TilesHeight - Gap));
            Tiles(Box(page, "Maps", new(width, TilesHeight), default, Anchor.BottomLeft), setup);
            Rules(Panel(page, "Setup", new(PanelWidth, MapTable.page.Y), default, Anchor.Right), setup, title, create, row => askMore?.Invoke(setup, row));
        });
    }

    static void Chosen(RectTransform page, MatchSetupPanel setup, Vector2 size)
    {
        var frame = Box(page, "Chosen", size, default, Anchor.TopLeft);
        frame.Picture(null, Steel);
        var map = Cover(frame, "Map", Edge, Edge, Edge, Edge);
        setup.selectedMapImage = map.Picture(null);
        setup.selectedMapImage.Fit = ImageFit.Cut;
        ShadeBottom(map, 130);
        setup.mapNameText = Box(map, "Name", new(size.X - 60, 62), new(20, 8), Anchor.BottomLeft).Headline("", 56);
        SignButton(map, "Previous", "previous", 54, () => setup.PlusMapNumber(-1), new(14, 0), Anchor.Left);
        SignButton(map, "Next", "next", 54, () => setup.PlusMapNumber(1), new(-14, 0), Anchor.Right);
    }

    static void Tiles(RectTransform row, MatchSetupPanel setup)
    {
        int count = setup.Words.Count;
        float width = (row.SizeDelta.X - (count - 1) * Gap) / count;
        setup.mapTiles = new Image[count];
        for (int i = 0; i < count; i++)
        {
            int number = i + 1;
            string word = setup.Words[i];
            setup.mapTiles[i] = PlayPanel.Tile(row, word, new(width, TilesHeight), new(i * (width + Gap), 0), () => setup.Choose(number), tile =>
            {
                Cover(tile, "Picture", Edge, Edge, Edge, Edge).Picture(Lasting("MapImage/" + word)).Fit = ImageFit.Cut;
                ShadeBottom(Cover(tile, "Foot", Edge, Edge, Edge, Edge), 52);
                Box(tile, "Label", new(width - 20, 28), new(10, 6), Anchor.BottomLeft)
                    .Headline("Ui" + MapHolder.Instance.maps.Find(map => map.word == word)!.mazeName, 24);
            });
        }
    }

    static void Rules(RectTransform panel, MatchSetupPanel setup, string title, string create, Action<Func<string, RectTransform>> askMore)
    {
        Box(panel, "Title", new(PanelWidth - 48, 44), new(24, -18), Anchor.TopLeft).Headline(title, 40);
        var rows = Box(panel, "Rows", new(PanelWidth - 48, 0), new(0, -80), Anchor.Top).Column(gap: 8);
        rows.Pivot = Anchor.Top;
        setup.hostname = Row("UiGameName").Headline("", 26, align: TextAlign.Right);
        (setup.hostname.Plain, setup.hostname.Fits) = (true, true);
        setup.mode = Row("UiMode").Headline("", 26, align: TextAlign.Right).Object.Add<LocalizedText>();
        var time = Row("UiRoundTime");
        SignButton(time, "Less", "previous", 34, () => setup.OnPreviousButtonClicked(MatchSetupPanel.RoundTime), new(-126, 0), Anchor.Right);
        setup.roundTimeText = Box(time, "Minutes", new(92, RowHeight), new(-34, 0), Anchor.Right).Headline("", 26, align: TextAlign.Centre);
        SignButton(time, "More", "next", 34, () => setup.OnNextButtonClicked(MatchSetupPanel.RoundTime), default, Anchor.Right);
        setup.roundTimeSlider = Minutes(Box(rows, "Slider", new(0, SliderHeight)));
        askMore(Row);
        setup.problem = Box(panel, "Problem", new(PanelWidth - 48, 48), new(0, 112), Anchor.Bottom).Sentence("", 16, Red, TextAlign.Centre);
        setup.problem.Wraps = true;
        PressButton(panel, create, new(PanelWidth - 44, 76), setup.OnCreateButtonClicked, new(0, 24), Anchor.Bottom, ButtonKind.Primary, "play", letters: 46);

        RectTransform Row(string term)
        {
            var row = Box(rows, term, new(0, RowHeight));
            Cover(row, "Label").Sentence(term, 17, Quiet);
            return Cover(row, "Value", left: 100);
        }
    }

    /// The knob stays within the line.
    static Slider Minutes(RectTransform row)
    {
        var line = Cover(row, "Line", 0, 10, 0, 10);
        line.Picture(null, Steel);
        var way = Cover(row, "Way", Knob / 2, 0, Knob / 2, 0);
        way.Surface(null, Colour.Clear);
        var filling = Cover(way, "Filling", -Knob / 2, 11, 0, 11).Picture(null, Amber);
        filling.Fill = FillKind.Horizontal;
        var knob = Box(way, "Knob", new(Knob, SliderHeight), default, Anchor.Left);
        knob.Anchored = default;
        knob.Picture(null, Paper);
        return way.Object.Add<Slider>(slider => (slider.Whole, slider.Filling, slider.Handle) = (true, filling, knob));
    }
}
