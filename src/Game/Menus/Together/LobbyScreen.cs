using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// On the left the players, on the right the match, and between them the players again, as they stand there.
static class LobbyScreen
{
    public const float RowHeight = 50, RowGap = 3;
    const int Soldiers = 5;
    const float Edge = 28, Top = -116, Inset = 16, PictureHeight = 142, ListWidth = 290, HeadHeight = 60, FootHeight = 19;

    static readonly Vector2 plan = new(270, 258), play = new(270, 84);

    /// The rest is up to the kind of lobby.
    public static void Build<T>(RectTransform all, int places, Action<T, RectTransform> fill) where T : LobbyPanel
    {
        var place = MapTable.Hidden<T>(all);
        place.With<T>((lobby, _) =>
        {
            ShadeTop(place, 170, 0.6f);
            ShadeBottom(place, 220, 0.8f);
            lobby.squad = place.Object.Add<LobbySquad>(squad => squad.names = [.. Enumerable.Range(0, Soldiers).Select(_ => Tag(place))]);
            lobby.places = Players(place, places);
            Plan(place, lobby);
            lobby.state = Box(place, "State", new(620, 30), new(0, 54), Anchor.Bottom).Sentence("", 20, align: TextAlign.Centre).Object.Add<LocalizedText>();
            lobby.playButton =
                PressButton(place, "UiPlay", play, lobby.OnPlayButtonClicked, new(-Edge, 28), Anchor.BottomRight, ButtonKind.Primary, "play", letters: 58);
            fill(lobby, place);
        });
    }

    /// As tall as the places need.
    public static void FitPlayers(RectTransform panel, int places) => panel.SizeDelta = new(ListWidth, HeadHeight + places * (RowHeight + RowGap) + FootHeight);

    static Text Tag(RectTransform place)
    {
        var tag = Glass.Veil(place, "Tag", new(108, 32), default, Anchor.BottomLeft);
        tag.Object.Get<Image>()!.Masks = true;
        var name = Cover(tag, "Name", 6, 0, 6).Headline("", 25, align: TextAlign.Centre);
        (name.Plain, name.Fits) = (true, true);
        return name;
    }

    static PlayerSeats Players(RectTransform place, int places)
    {
        var panel = Panel(place, "Players", default, default, Anchor.TopLeft);
        (panel.Pivot, panel.Anchored) = (Anchor.TopLeft, new(Edge, Top));
        FitPlayers(panel, places);
        Box(panel, "Title", new(180, 40), new(20, -12), Anchor.TopLeft).Headline("UiPlayers", 32);
        return panel.With<PlayerSeats>((players, _) =>
        {
            players.number = Box(panel, "Count", new(80, 40), new(-20, -12), Anchor.TopRight).Headline("", 32, Quiet, TextAlign.Right);
            var seats = Box(panel, "Seats", new(ListWidth - 2 * Inset, 0), new(0, -HeadHeight), Anchor.Top);
            players.seats = [.. Enumerable.Range(0, places).Select(i => Seat(seats, i))];
            players.lightImage = [.. players.seats.Select(seat => Box(seat.Transform, "Light", new(42), new(4, 0), Anchor.Left).Picture(null))];
            players.content = Cover(seats, "Rows", left: 52).Column(gap: RowGap);
            players.content.Pivot = Anchor.Top;
        });
    }

    static CanvasGroup Seat(RectTransform seats, int number)
    {
        var seat = Box(seats, "Seat", new(seats.SizeDelta.X, RowHeight), new(0, -number * (RowHeight + RowGap)), Anchor.Top);
        seat.Picture(null, Steel.WithAlpha(0.55f));
        return seat.Object.Add<CanvasGroup>();
    }

    static void Plan(RectTransform place, LobbyPanel lobby)
    {
        var panel = Panel(place, "Plan", plan, new(-Edge, Top), Anchor.TopRight);
        var map = Box(panel, "Map", new(plan.X - 28, PictureHeight), new(0, -14), Anchor.Top);
        lobby.selectedMap = Cover(map, "Picture").Picture(null);
        lobby.selectedMap.Fit = ImageFit.Cut;
        ShadeBottom(map, 76);
        lobby.selectedMapText = Box(map, "Name", new(plan.X - 48, 42), new(10, 4), Anchor.BottomLeft).Headline("", 34);
        var lines = Box(panel, "Lines", new(plan.X - 40, 0), new(0, -PictureHeight - 24), Anchor.Top).Column(gap: 4);
        lines.Pivot = Anchor.Top;
        lobby.mode = Line("skull", "UiDeathMatch").Object.Get<LocalizedText>()!;
        lobby.roundTime = Cover((RectTransform)Line("clock", "UiRoundTime").Transform.Parent!, "Minutes").Headline("", 24, align: TextAlign.Right);

        Text Line(string sign, string term)
        {
            var line = Box(lines, term, new(0, 34));
            Sign(line, sign, 24, default, Anchor.Left, Amber);
            return Cover(line, "Text", left: 36).Sentence(term, 17);
        }
    }
}
