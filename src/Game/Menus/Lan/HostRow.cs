using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// How a host looks in the list: where he plays, who he is, and the way to him.
static class HostRow
{
    const float Edge = 3, PictureHeight = 104, Inset = 14;
    const int LongestName = 24;

    public static HostData Build(RectTransform place, BroadcastData heard)
    {
        var row = Cover(place, "Game");
        row.Object.Add<Glides>(glides => glides.from = new(0, -24));
        return row.With<HostData>((host, _) =>
        {
            var size = place.SizeDelta;
            row.Surface(colour: Steel);
            Cover(row, "Plate", Edge, Edge, Edge, Edge).Picture(null, Night);
            var map = Box(row, "Map", new(size.X - 2 * Edge, PictureHeight), new(0, -Edge), Anchor.Top);
            if (MapHolder.Instance.Find(heard.mazeName) is { } arena)
            {
                Cover(map, "Picture").Picture(Lasting(arena.Picture)).Fit = ImageFit.Cut;
                ShadeBottom(map, 60);
                Box(map, "Label", new(size.X - 40, 32), new(Inset - Edge, 4), Anchor.BottomLeft).Headline("Ui" + arena.mazeName, 28);
            }
            host.hostName = Box(row, "Host", new(size.X - 2 * Inset, 30), new(Inset, -PictureHeight - 9), Anchor.TopLeft).Headline("", 27);
            (host.hostName.Plain, host.hostName.Fits, host.hostName.Value) = (true, true, heard.gameName);
            host.hostName.Object.Add<TextLimit>(limit => limit.text_Limit = LongestName);
            host.joinedText = Box(row, "Joined", new(100, 18), new(Inset, -PictureHeight - 39), Anchor.TopLeft).Sentence("", 14, Quiet);
            host.availableText = Box(row, "Available", new(130, 18), new(Inset + 92, -PictureHeight - 39), Anchor.TopLeft).Sentence("", 14, Quiet);
            host.joinButton =
                PressButton(row, "UiJoin", new(size.X - 2 * Inset + 4, 44), host.OnJoinButtonClicked, new(0, 12), Anchor.Bottom, ButtonKind.Good, letters: 28);
            host.shine = Shine.OverJoin(host.joinButton).Object;
        });
    }
}
