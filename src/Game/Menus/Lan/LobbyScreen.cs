using Prototype.NetworkLobby;
using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// On the left the players, on the right the match, and between them the players again, as they stand there.
static class LobbyScreen
{
    public const float RowHeight = 50, RowGap = 3;
    const int Places = 5;
    const float Edge = 28, Top = -138, Inset = 16, PictureHeight = 142;

    static readonly Vector2 list = new(290, 344), plan = new(270, 258), play = new(270, 84);

    public static void Build(RectTransform all)
    {
        var place = LanScreens.Hidden<LANPlayerListPanel>(all);
        place.With<LANPlayerListPanel>((lobby, _) =>
        {
            ShadeTop(place, 170, 0.6f);
            ShadeBottom(place, 220, 0.8f);
            var names = Enumerable.Range(0, Places).Select(_ => Tag(place)).ToArray();
            lobby.playerList = Players(place);
            place.Object.Add<LobbySquad>(squad => (squad.list, squad.names) = (lobby.playerList, names));
            Plan(place, lobby);
            lobby.state = Box(place, "State", new(620, 30), new(0, 54), Anchor.Bottom).Sentence("", 20, align: TextAlign.Centre).Object.Add<LocalizedText>();
            lobby.playButton = PressButton(place, "UiPlay", play, lobby.OnJoinedButtonClicked, new(-Edge, 28), Anchor.BottomRight, ButtonKind.Primary, "play", letters: 58);
        });
    }

    static Text Tag(RectTransform place)
    {
        var tag = Glass.Veil(place, "Tag", new(108, 32), default, Anchor.BottomLeft);
        tag.Object.Get<Image>()!.Masks = true;
        var name = Cover(tag, "Name", 6, 0, 6).Headline("", 25, align: TextAlign.Centre);
        (name.Plain, name.Fits) = (true, true);
        return name;
    }

    static LobbyPlayerList Players(RectTransform place)
    {
        var panel = Panel(place, "Players", list, new(Edge, Top), Anchor.TopLeft);
        Box(panel, "Title", new(180, 40), new(20, -12), Anchor.TopLeft).Headline("UiPlayers", 32);
        return panel.With<LobbyPlayerList>((players, _) =>
        {
            players.number = Box(panel, "Count", new(80, 40), new(-20, -12), Anchor.TopRight).Headline("", 32, Quiet, TextAlign.Right);
            var seats = Box(panel, "Seats", new(list.X - 2 * Inset, list.Y - 70), new(0, -60), Anchor.Top);
            players.seats = [.. Enumerable.Range(0, Places).Select(i => Seat(seats, i))];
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

    static void Plan(RectTransform place, LANPlayerListPanel lobby)
    {
        var panel = Panel(place, "Plan", plan, new(-Edge, Top), Anchor.TopRight);
        var map = Box(panel, "Map", new(plan.X - 28, PictureHeight), new(0, -14), Anchor.Top);
        lobby.selectedMap = Cover(map, "Picture").Picture(null);
        lobby.selectedMap.Fit = ImageFit.Cut;
        ShadeBottom(map, 76);
        lobby.selectedMapText = Box(map, "Name", new(plan.X - 48, 42), new(10, 4), Anchor.BottomLeft).Headline("", 34);
        var lines = Box(panel, "Lines", new(plan.X - 40, 0), new(0, -PictureHeight - 24), Anchor.Top).Column(gap: 4);
        lines.Pivot = Anchor.Top;
        Line("skull", "UiDeathMatch");
        lobby.roundTime = Cover(Line("clock", "UiRoundTime"), "Minutes").Headline("", 24, align: TextAlign.Right);

        RectTransform Line(string sign, string term)
        {
            var line = Box(lines, term, new(0, 34));
            Sign(line, sign, 24, default, Anchor.Left, Amber);
            Cover(line, "Text", left: 36).Sentence(term, 17);
            return line;
        }
    }
}
