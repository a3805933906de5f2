using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The first screen of the menu. What one can do stands on the left, below each other; a new screen is one line here.
static class Dashboard
{
    const float Left = 40, Top = -156, Row = 76;

    public static void Build(MainMenuManager hub, RectTransform screen)
    {
        ShadeLeft(screen, 480, 0.85f);
        var main = Cover(screen, "Main");
        hub.mainmenuPanels = [main.Object];

        var buttons = Box(main, "Buttons", new(320, 420), new(Left, Top), Anchor.TopLeft);
        buttons.Object.Add<Glides>(glides => glides.from = new(-90, 0));
        PressButton(buttons, "UiBattle", new(312, 84), hub.OnBatteleButtonPressed, default, Anchor.TopLeft, ButtonKind.Primary, "play", letters: 58);
        Box(buttons, "Plan", new(300, 20), new(6, -94), Anchor.TopLeft).Sentence("").Object.Add<BattlePlan>();

        PressButton(main, "UiFeedback", new(132, 36), hub.OnFeedbackButtonClicked, new(Left, 26), Anchor.BottomLeft, sign: "book");
        PressButton(main, "UiDoubleRewards", new(180, 36), () => hub.missionPanelUi.On2xClaimButtonPressedForMainMenu(), new(Left + 144, 26), Anchor.BottomLeft, sign: "gift");
        Score(main);
    }

    static void Score(RectTransform main)
    {
        var panel = Panel(main, "Score", new(232, 196), new(-28, -138), Anchor.TopRight);
        panel.Object.Add<Glides>(glides => glides.from = new(90, 0));
        panel.With<MainMenuScore>((score, _) =>
        {
            score.kills = Line("UiKills", "skull", 0);
            score.headShots = Line("UiHeadShots", "head", 1);
            score.roundPlayed = Line("UiRounds", "clock", 2);
            score.wins = Line("UiWins", "cup", 3);
        });

        Text Line(string term, string sign, int row)
        {
            var line = Box(panel, term, new(196, 36), new(18, -20 - row * 41), Anchor.TopLeft);
            Sign(line, sign, 26, default, Anchor.Left, Amber);
            Cover(line, "Label", left: 38).Sentence(term, 15, Quiet);
            return Cover(line, "Value").Headline("", 28, align: TextAlign.Right);
        }
    }
}
