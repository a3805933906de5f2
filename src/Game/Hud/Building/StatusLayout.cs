using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Everything that one only reads in a match: the clock above, health below, messages between.
static class StatusLayout
{
    const float Edge = 16, BarHeight = 18, BarScale = 1.55f, PanelWidth = 322, PanelHeight = 70, AboveFeats = 20;

    /// Of what lies in the lower left corner.
    public const float Top = Edge + PanelHeight;

    static readonly Colour trough = new(0.02f, 0.03f, 0.05f, 0.75f);

    public static void Build(InGamePlayUi hud, RectTransform display)
    {
        Bars(hud, display);
        Round(hud, display);
        hud.notificationText = Box(display, "notificationText", new(900, 40), new(0, -166), Anchor.Top).Headline("", 34, Amber, TextAlign.Centre);
        hud.notificationText.Shadow = AgainstLight;
        hud.notificationText.Object.Active = false;
        Waiting(hud, display);
    }

    static void Bars(InGamePlayUi hud, RectTransform display)
    {
        var panel = Veil(display, "Health", new(PanelWidth, PanelHeight), new(Edge), Anchor.BottomLeft);
        hud.sides.Add(panel);
        var frame = Skin.Panel(panel, "Portrait", new(PanelHeight), default, Anchor.Left);
        hud.portrait = Cover(frame, "portrait", 4, 4, 4, 4).Picture(null);
        hud.xpBoosterActivated = Sign(frame, "booster", 26, new(3, -3), Anchor.BottomRight, Amber);
        hud.xpBoosterActivated.Object.Active = false;
        var rows = Box(panel, "Bars", new(0), new(PanelHeight + 12, 0), Anchor.Left).Column(gap: 4, stretches: false);
        rows.Pivot = Anchor.Left;
        rows.Anchored = new(PanelHeight + 12, 0);
        (hud.healthFill, hud.healthText) = Bar("heart", Red, Green, BarHeight);
        (hud.armourFill, hud.armourText) = Bar("armour", Sky, Sky, BarHeight - 4);

        (RectTransform, Text) Bar(string sign, Colour signColour, Colour colour, float height)
        {
            var row = Box(rows, sign, new(PanelWidth - PanelHeight - 26, 28));
            Sign(row, sign, 20, default, Anchor.Left, signColour);
            var bar = Box(row, "Bar", new(100, height), new(28 + 50 * (BarScale - 1), 0), Anchor.Left);
            bar.LocalScale = new(BarScale, 1, 1);
            bar.Picture(Art("bar"), trough);
            var fill = Box(bar, "Fill", new(100, height - 4), default, Anchor.Left);
            fill.Pivot = Anchor.Left;
            fill.Anchored = Vector2.Zero;
            fill.Picture(Art("bar"), colour);
            return (fill, Number(Box(row, "Number", new(40, 28), default, Anchor.Right), 28, align: TextAlign.Right));
        }
    }

    static void Round(InGamePlayUi hud, RectTransform display)
    {
        var panel = Veil(display, "Round", new(132, 66), new(0, -10), Anchor.Top);
        hud.dMRoundCountDowntext = Clock("dMRoundCountDowntext");
        hud.tMRoundCountDowntext = Clock("tMRoundCountDowntext");
        hud.freezeTimeCountDownText = Number(Box(panel, "freezeTimeCountDownText", new(120, 30), new(0, -76), Anchor.Top), 28, Sky);
        hud.freezeTimeCountDownText.Object.Active = false;
        Sign(panel, "skull", 16, new(-16, 9), Anchor.Bottom, Quiet);
        hud.killCountText = Number(Box(panel, "killCountText", new(40, 20), new(18, 7), Anchor.Bottom), 20, align: TextAlign.Left);

        var cards = Box(panel, "teamCardStore", new(1));
        hud.teamCardStore = cards.Object;
        hud.blueTeamPoint = Team("blueTeamPoint", Friend, -1);
        hud.redTeamPoint = Team("redTeamPoint", Foe, 1);

        Text Clock(string name) => Number(Box(panel, name, new(120, 38), new(0, -4), Anchor.Top), 36);

        Text Team(string name, Colour colour, int side)
        {
            var card = Veil(cards, name, new(70, 52), new(side * 106, 7));
            Box(card, "Line", new(44, 3), new(0, 6), Anchor.Bottom).Picture(null, colour);
            return Number(Box(card, "Number", new(60, 36), new(0, 2)), 34, colour);
        }
    }

    /// Slides in from above the screen.
    static void Waiting(InGamePlayUi hud, RectTransform display)
    {
        var place = hud.messages = Box(display, "Messages", new(1), default, Anchor.Top);
        hud.LowerMessages(false);
        hud.waitingForOther = Message("waitingForOther", "UiWaitingForOthers", 360);
        hud.othersJoin = Message("othersJoin", "UiOthersJoin", 500);

        var loan = Veil(Box(place, "Loan", new(1), new(0, AboveFeats)), "gunRenttimeOver", new(420, 56), new(0, 75));
        hud.rentOverGunIcon = Box(loan, "rentOverGunIcon", new(96, 44), new(10, 0), Anchor.Left).Picture(null);
        hud.rentOverGunIcon.Fit = ImageFit.Whole;
        hud.rentOverGunNameText = Cover(loan, "Text", left: 116, right: 14).Sentence("", 16);
        loan.Object.Active = false;
        hud.gunRenttimeOver = loan.Object;

        SceneObject Message(string name, string term, float width)
        {
            var box = Veil(place, name, new(width, 40), new(0, 75));
            Cover(box, "Text").Sentence(term, 16, align: TextAlign.Centre);
            box.Object.Active = false;
            return box.Object;
        }
    }
}
