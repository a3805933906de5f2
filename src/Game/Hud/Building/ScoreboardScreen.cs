using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

static class ScoreboardScreen
{
    /// How high the list of all players, and that of a team, can be.
    public const float ListRoom = 356, TeamRoom = 177;

    const float Sides = (1280 - PlayerRows.Width) / 2, ListTop = -104, RewardHeight = 132, BetweenTeams = 5;

    public static ScoreboardPanel Build(Transform screen)
    {
        var cover = Cover(screen, "ScoreboardPanel");
        cover.Surface(colour: Night.WithAlpha(0.86f));
        cover.Object.Add<FreesCursor>();
        cover.Object.Add<Blocks>();
        cover.Object.Active = false;
        return cover.With<ScoreboardPanel>((panel, _) =>
        {
            panel.backgroundImage = Cover(cover, "backgroundImage").Picture(World.Current.Assets.Load<Sprite>("BG/ScoreboardBG"), Paper.WithAlpha(0.3f));
            panel.backgroundImage.Fit = ImageFit.Cut;
            panel.playerName = Box(cover, "playerName", new(260, 40), new(Sides, -26), Anchor.TopLeft).Headline("", 32, Quiet);
            panel.victoryText = Box(cover, "victoryText", new(700, 80), new(0, -12), Anchor.Top).Headline("UiVictory", 76, Amber, TextAlign.Centre);
            panel.roundCompleteText = Box(cover, "roundCompleteText", new(700, 80), new(0, -12), Anchor.Top)
                .Headline("UiRoundComplete", 64, align: TextAlign.Centre);
            panel.money = MoneyRow.Build(cover, new(-Sides - 60, -30), Anchor.TopRight);
            Lists(panel, cover);
            OwnResult(panel, cover);
            LevelUp(panel, cover);
            Reward(panel, cover);
            MissionLayout.Strip(cover, new(0, 84 + RewardHeight + 6), PlayerRows.Width);
            NextRound(panel, cover);
            panel.chatPlace = ChatLayout.OnScoreboard(cover, Sides);
            panel.hand = cover.Object.Add<RestingHand>();
            panel.allMedals = AllMedals.Build(cover, new(PlayerRows.Width, RewardHeight), new(0, 84));
            panel.didNotClaimBonusPopup = DidNotClaimBonusPopup.Build(cover);
        });
    }

    static void Lists(ScoreboardPanel panel, RectTransform cover)
    {
        var all = Cover(cover, "deathMatchScoreboard");
        panel.deathMatchScoreboard = all.Object;
        panel.containerTransform = List(all, ListTop, "UiPlayers", Paper);

        var teams = Cover(cover, "teamDeathMatchScoreboard");
        panel.teamDeathMatchScoreboard = teams.Object;
        panel.victoriousTeamContainer = List(teams, ListTop, "UiWinners", Amber);
        panel.defeatedTeamContainer = List(teams, ListTop - TeamRoom - BetweenTeams, "UiLosers", Quiet);
        all.Object.Active = teams.Object.Active = false;

        static RectTransform List(RectTransform parent, float top, string term, Colour colour)
        {
            var list = Box(parent, term, new(PlayerRows.Width, 0), new(0, top), Anchor.Top).Column(PlayerRows.Gap);
            list.Pivot = Anchor.Top;
            list.Anchored = new(0, top);
            PlayerRows.Heading(list, term, colour);
            return list;
        }
    }

    /// After a team match: one's own deeds, and a badge for each feat.
    static void OwnResult(ScoreboardPanel panel, RectTransform cover)
    {
        var screen = Cover(cover, "teamRewardScreen");
        panel.teamRewardScreen = screen.Object;
        panel.jitiGyaNUMathalu = Heading("UiTeamWon", Amber);
        panel.hariGyaNuMathalu = Heading("UiTeamLost", Quiet);
        panel.tameKetalaMaarya = Deed("skull", -1);
        panel.tameKetaliVarMarya = Deed("close", 0);
        panel.ketloTimeRakhadya = Deed("clock", 1);
        var badges = Box(screen, "taskList", new(0), new(0, -30)).Grid(9, new(14));
        foreach (string badge in GamePlayEventSync.Badges) panel.taskList.Add(Box(badges, badge, new(84)).Picture(null));
        screen.Object.Active = false;

        SceneObject Heading(string term, Colour colour) =>
            Box(screen, term, new(800, 50), new(0, -110), Anchor.Top).Headline(term, 40, colour, TextAlign.Centre).Object;

        Text Deed(string sign, int place)
        {
            var box = Veil(screen, sign, new(230, 70), new(place * 250, 130));
            Sign(box, sign, 30, new(20, 0), Anchor.Left, Quiet);
            var number = Number(Cover(box, "Number", left: 60, right: 10), 34);
            number.Fits = true;
            return number;
        }
    }

    /// Slides out from below the reward.
    static void LevelUp(ScoreboardPanel panel, RectTransform cover)
    {
        var place = Box(cover, "LevelUp", new(1), new(165 - PlayerRows.Width / 2, 66), Anchor.Bottom);
        var level = Panel(place, "levelUpPopup", new(330, 66), new(0, 55));
        panel.levelUpLevelImage = Box(level, "Medal", new(56), new(14, 0), Anchor.Left).Picture(null);
        Cover(level, "Text", left: 88).Headline("UiLevelUp", 30, Amber);
        panel.levelUpPopup = level.Object;
        level.Object.Active = false;
    }

    static void Reward(ScoreboardPanel panel, RectTransform cover)
    {
        var box = Panel(cover, "Reward", new(PlayerRows.Width, RewardHeight), new(0, 84), Anchor.Bottom);
        panel.levelImage = Box(box, "levelImage", new(92), new(22, 0), Anchor.Left).Picture(null);
        panel.levelText = Number(Box(box, "levelText", new(60, 44), new(120, 24), Anchor.Left), 44);
        panel.expRatioText = Box(box, "expRatioText", new(170, 20), new(186, 20), Anchor.Left).Sentence("", 14, Quiet);
        panel.twoXpSlider = Gauge(box, "twoXpSlider", new(232, 12), new(124, -8), Anchor.Left, Amber.WithAlpha(0.35f));
        panel.xpSlider = Gauge(box, "xpSlider", new(232, 12), new(124, -8), Anchor.Left);
        panel.xpSlider.Transform.Parent!.Object.Get<Image>()!.Shows = false;
        panel.expTextStatus = Box(box, "expTextStatus", new(232, 20), new(124, -34), Anchor.Left).Sentence("", 13);

        panel.rewardXpText = Amount("booster", null, 0);
        panel.rewardCashText = Amount(null, "Popup/MaxCash", 1);
        panel.rewardGoldText = Amount(null, "Popup/Gold", 2);
        panel.rewardDiamondText = Amount(null, "Popup/Diamond", 3);
        panel.twoXClaimButton = PressButton(box, "UiDoubleRewards", new(220, 58), panel.OnX2ClaimButtonClicked, new(-24, 0), Anchor.Right, ButtonKind.Good,
            sign: "play", letters: 26);

        Text Amount(string? sign, string? picture, int number)
        {
            var place = Box(box, "Amount", new(110, 100), new(374 + number * 132, 0), Anchor.Left);
            var amount = Cover(place, "Content");
            if (sign != null) Sign(amount, sign, 40, new(0, -12), Anchor.Top, Amber);
            else Box(amount, "Picture", new(52), new(0, -6), Anchor.Top).Picture(World.Current.Assets.Load<Sprite>(picture!));
            panel.animations.Add(Flash(place, amount, 150, new(0, 18)));
            return Number(Box(amount, "Number", new(110, 34), new(0, 4), Anchor.Bottom), 30);
        }
    }

    static void NextRound(ScoreboardPanel panel, RectTransform cover)
    {
        var caption = Box(cover, "NextRound", new(320, 44), new(0, 22), Anchor.Bottom);
        Cover(caption, "Label", right: 130).Sentence("UiNextRound", 18, Quiet, TextAlign.Right);
        panel.gameRestartText = Number(Box(caption, "gameRestartText", new(118, 44), default, Anchor.Right), 36, align: TextAlign.Left);
        panel.playAgainButton = PressButton(cover, "UiPlayAgain", new(280, 56), panel.PlayAgainButtonClicked, new(0, 16), Anchor.Bottom, ButtonKind.Primary);
        Lens(cover, "optionMenuButton", "options", 38, "optionMenuButton", new(-Sides, -24), Anchor.TopRight)
            .Does(() => MainMenuManager.Instance.optionMenuPanel.Open());
    }
}
