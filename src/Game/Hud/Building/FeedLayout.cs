using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Who kills whom at the right edge; one's own feats above the middle.
static class FeedLayout
{
    const int Lines = 5;
    const float Width = 262, Height = 28;

    public static DeadInformationPanel Build(RectTransform parent) =>
        Box(parent, "deadInformationPanel", new(Width, 0), new(-16, -16), Anchor.TopRight).With<DeadInformationPanel>((panel, place) =>
        {
            var rows = Cover(place, "Lines").Column(gap: 6);
            rows.Pivot = Anchor.Top;
            for (int i = 0; i < Lines; i++) panel.deadInformationPrefabs.Add(Line(rows));
        });

    static DeadInformation Line(RectTransform rows) => Veil(rows, "Death", new(Width, Height)).With<DeadInformation>((line, row) =>
    {
        line.shooterPlayerNameText = Name(Anchor.Left, TextAlign.Left);
        line.victimPlayerNameText = Name(Anchor.Right, TextAlign.Right);
        line.gunUsedByShooteImage = Box(row, "Gun", new(54, 22), new(-6, 0)).Picture(null);
        line.gunUsedByShooteImage.Fit = ImageFit.Whole;
        line.headShotImage = Sign(row, "head", 18, new(34, 0), colour: Red);
        row.Object.Active = false;

        Text Name(Vector2 side, TextAlign align)
        {
            var name = Box(row, "Name", new(84, Height), new(side.X == 0 ? 11 : -11, 0), side).Sentence("", 14, align: align);
            (name.Plain, name.Fits, name.Bold) = (true, true, true);
            return name;
        }
    });

    public static void Feats(RectTransform screen)
    {
        var banner = Veil(screen, "inGamePlayEventImage", new(290, 66), new(0, 118));
        banner.Object.Active = false;
        screen.Object.Add<InGameEvents>(events =>
        {
            events.inGamePlayEventImage = banner.Object.Add<CanvasGroup>();
            events.eventIcon = Box(banner, "eventIcon", new(76), new(-4, 0), Anchor.Left).Picture(null);
            events.inGamePlayEventText = Cover(banner, "Text", left: 78, right: 14).Headline("", 32, Amber);
            events.inGamePlayEventText.Fits = true;
        });
    }
}
