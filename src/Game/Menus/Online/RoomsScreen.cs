using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A room of one's own, any room of a mode, or that of a friend.
static class RoomsScreen
{
    const int RowsOfModes = 2;
    const float Gap = 12, ModesTop = -62, PictureHeight = 168, RoomWidth = 330, JoinWidth = 866, Inset = 16;

    static readonly int modesInRow = (PlayPanel.modes.Length + RowsOfModes - 1) / RowsOfModes;
    static readonly Vector2 way = new(427, 240), mode = new((JoinWidth + Gap) / modesInRow - Gap, 84);

    public static void Build(RectTransform all, RectTransform popups)
    {
        var place = MapTable.Hidden<OnlineCreateJoinPanel>(all);
        place.With<OnlineCreateJoinPanel>((panel, _) =>
        {
            var page = MapTable.Page(place, out panel.bgImage);
            OwnRoom(Panel(page, "UiOpenRoom", new(RoomWidth, MapTable.page.Y), default, Anchor.TopLeft), panel);
            var join = Box(page, "Join", new(JoinWidth, MapTable.page.Y), default, Anchor.TopRight);
            Box(join, "Title", new(400, 40), new(2, -14), Anchor.TopLeft).Headline("UiChooseMode", 34);
            Modes(join, panel);
            var any = Way(join, "UiAnyRoom", Anchor.BottomLeft);
            panel.joinButton =
                PressButton(any, "UiJoin", new(way.X - 40, 66), panel.OnJoinButtonClicked, new(0, 22), Anchor.Bottom, ButtonKind.Primary, "play", letters: 42);
            Shine.OverJoin(panel.joinButton);
            var friends = Way(join, "UiFriendsRoom", Anchor.BottomRight);
            panel.roomName = TypingLine(Box(friends, "RoomName", new(way.X - 172, 60), new(20, 24), Anchor.BottomLeft), "UiRoomName", Invitation.LongestText);
            panel.roomName.Confirmed += _ => panel.OnFriendButtonClicked();
            PressButton(friends, "UiJoinFriend", new(120, 60), panel.OnFriendButtonClicked, new(-20, 24), Anchor.BottomRight, ButtonKind.Good, letters: 32);
            panel.question = FriendsServerPopup.Build(popups);
            panel.reach = Box(place, "Reach", new(MapTable.page.X, 24), new(0, 60), Anchor.Bottom)
                .Sentence("", 16, align: TextAlign.Centre).Object.Add<LocalizedText>();
        });
    }

    static void OwnRoom(RectTransform room, OnlineCreateJoinPanel panel)
    {
        Box(room, "Title", new(RoomWidth - 40, 40), new(20, -14), Anchor.TopLeft).Headline("UiOpenRoom", 34);
        var window = Box(room, "Picture", new(RoomWidth - 2 * Inset, PictureHeight), new(0, -62), Anchor.Top);
        Cover(window, "Place").Picture(Lasting("MapImage/OILFACTORY")).Fit = ImageFit.Cut;
        ShadeBottom(window, 70);
        var aim = Box(room, "Aim", new(RoomWidth - 44, 110), new(0, -PictureHeight - 76), Anchor.Top).Sentence("UiOpenRoomAim", 16, Quiet);
        (aim.Wraps, aim.Stands) = (true, TextHeight.Top);
        var region = Box(room, "Region", new(RoomWidth - 44, 30), new(0, 98), Anchor.Bottom);
        Cover(region, "Label").Sentence("UiServer", 16, Quiet);
        panel.regionCode = Cover(region, "Name").Headline("", 24, align: TextAlign.Right);
        panel.createButton = PressButton(room, "UiPublic", new(142, 60), panel.OnPublicButtonClicked, new(20, 24), Anchor.BottomLeft, letters: 32);
        panel.privateButton = PressButton(room, "UiPrivate", new(142, 60), panel.OnPrivateButtonClicked, new(-20, 24), Anchor.BottomRight, letters: 32);
        Note(panel.privateButton, "UiDeathMatch");
    }

    static void Modes(RectTransform join, OnlineCreateJoinPanel panel)
    {
        foreach (var (name, sign) in PlayPanel.modes)
        {
            int i = panel.modes.Count;
            panel.modes[name] = PlayPanel.Tile(join, name, mode, new(i % modesInRow * (mode.X + Gap), ModesTop - i / modesInRow * (mode.Y + Gap)),
                () => panel.OnGamemodeButtonClicked(name), tile =>
                {
                    Sign(tile, sign, 42, new(16, 0), Anchor.Left);
                    Cover(tile, "Label", 74, 34, 40).Headline("Ui" + name, 30);
                    Cover(tile, "Aim", 74, 12, 8, 48).Sentence($"Ui{name}Aim", 13, Quiet).Wraps = true;
                });
        }
    }

    static RectTransform Way(RectTransform join, string term, Vector2 on)
    {
        var panel = Panel(join, term, way, default, on);
        Box(panel, "Title", new(way.X - 40, 40), new(20, -16), Anchor.TopLeft).Headline(term, 34);
        var aim = Box(panel, "Aim", new(way.X - 40, 70), new(20, -64), Anchor.TopLeft).Sentence(term + "Aim", 16, Quiet);
        (aim.Wraps, aim.Stands) = (true, TextHeight.Top);
        return panel;
    }
}
