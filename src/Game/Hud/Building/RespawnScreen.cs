using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What the dead see over the match that goes on without them.
static class RespawnScreen
{
    const float Edge = 16, OfferHeight = 40, ListTop = 122;

    public static RespawningUIPanel Build(Transform screen, MainMenuManager hub)
    {
        var cover = Cover(screen, "RespawningUIPanel");
        cover.Object.Add<FreesCursor>();
        cover.Object.Active = false;
        return cover.With<RespawningUIPanel>((panel, _) =>
        {
            ShadeBottom(cover, 200);
            panel.respawningText = Number(Box(cover, "respawningText", new(200, 60), new(0, 96), Anchor.Bottom), 56);
            panel.respawningText.Object.Active = false;
            panel.respawnButton = PressButton(cover, "UiRespawn", new(260, 60), panel.RespawnButtonPressed, new(0, 30), Anchor.Bottom, ButtonKind.Primary);
            panel.respawnButton.Object.Add<ControlKey>(key => key.Control = "respawnButton");
            KeyName((RectTransform)panel.respawnButton.Transform, "respawnButton", new(0, -12), Anchor.Bottom);
            panel.outOfRound = Box(cover, "outOfRound", new(330, 40), new(0, 40), Anchor.Bottom).Headline("UiOutOfRound", 30, Amber, TextAlign.Centre).Object;
            panel.deadInformationPanelRespawn = FeedLayout.Build(cover);
            Lens(cover, "optionMenuButton", "options", 34, "optionMenuButton", new(Edge, -Edge), Anchor.TopLeft).Does(() => hub.optionMenuPanel.Open());
            Watching(panel, cover);
            Round(cover);
            hub.inGameRespawn = cover.Object.Add<InGameRespawn>(dead =>
            {
                Killer(dead, cover);
                dead.mishapCard = MishapCard.Build(cover, new(0, -Edge));
                Owner(dead, cover);
                Supplies(dead, cover, hub);
                PlayerRows.ShortHeading(cover, new(Edge, -ListTop + 4));
                dead.containerTransform = Box(cover, "Players", new(PlayerRows.SmallWidth, 0), default, Anchor.TopLeft).Column(gap: 3);
                (dead.containerTransform.Pivot, dead.containerTransform.Anchored) = (Anchor.TopLeft, new(Edge, -ListTop - 22));
            });
        });
    }

    static void Watching(RespawningUIPanel panel, RectTransform cover)
    {
        var watching = Cover(cover, "spectatorControllers");
        panel.spectatorControllers = watching.Object;
        // The keys with which he walked now turn the view.
        watching.Object.Add<Stick>(turn => (turn.XAxis, turn.YAxis) = (Constants.CnCamNavHorizontalInputString, Constants.CnCamNavVerticalInputString));
        Lens(watching, "spectatorPrevious", "previous", 48, "spectatorPrevious", new(-190, 36), Anchor.Bottom)
            .Does(panel.OnPrevPlayerForSpectatorCameraButtonClicked);
        Lens(watching, "spectatorNext", "next", 48, "spectatorNext", new(190, 36), Anchor.Bottom).Does(panel.OnNextPlayerForSpectatorCameraButtonClicked);
    }

    /// The display of the living is hidden meanwhile.
    static void Round(RectTransform cover) => Veil(cover, "Round", new(190, 40), new(0, -86), Anchor.Top).With<RoundAtGlance>((round, box) =>
    {
        round.time = Number(Box(box, "Time", new(90, 36), new(-36, 0)), 28);
        Sign(box, "person", 34, new(30, 0));
        round.living = Number(Box(box, "Living", new(36, 36), new(62, 0)), 28);
    });

    static void Killer(InGameRespawn dead, RectTransform cover)
    {
        var card = Veil(cover, "Killer", new(500, 64), new(0, -Edge), Anchor.Top);
        dead.killerCard = card.Object;
        card.Object.Active = false;
        dead.killerFace = Box(card, "killerFace", new(60), new(2, 2), Anchor.BottomLeft).Picture(null);
        dead.killerName = Name(Anchor.Left, 68, TextAlign.Left, Foe);
        dead.victimName = Name(Anchor.Right, -18, TextAlign.Right, Amber);
        dead.killedByWeapon = Box(card, "Gun", new(110, 44), new(20, 0)).Picture(null);
        dead.killedByWeapon.Fit = ImageFit.Whole;
        dead.headShotImage = Sign(card, "head", 26, new(90, 0), colour: Red);

        Text Name(Vector2 side, float at, TextAlign align, Colour colour)
        {
            var name = Box(card, "Name", new(140, 40), new(at, 0), side).Headline("", 28, colour, align);
            (name.Plain, name.Fits) = (true, true);
            return name;
        }
    }

    static void Owner(InGameRespawn dead, RectTransform cover)
    {
        Veil(cover, "Owner", new(PlayerRows.SmallWidth, 80), new(Edge, -62), Anchor.TopLeft); // else sand and snow swallow the letters
        dead.levelShield = Box(cover, "levelShield", new(46), new(Edge, -66), Anchor.TopLeft).Picture(null);
        dead.levelNo = Number(Box(cover, "levelNo", new(34, 30), new(Edge + 50, -70), Anchor.TopLeft), 28);
        dead.playerName = Box(cover, "playerName", new(220, 30), new(Edge + 90, -70), Anchor.TopLeft).Headline("", 26);
        dead.playerName.Plain = true;
        dead.levelSlider = Gauge(cover, "levelSlider", new(PlayerRows.SmallWidth - 54, 6), new(Edge + 52, -106), Anchor.TopLeft);
    }

    static void Supplies(InGameRespawn dead, RectTransform cover, MainMenuManager hub)
    {
        var kinds = hub.Supplies.All.ToArray();
        var box = Veil(cover, "Supplies", new(272, kinds.Length * OfferHeight + 64), new(-Edge, 110), Anchor.BottomRight);
        dead.money = MoneyRow.Build(box, new(10, -10), Anchor.TopLeft);
        dead.Offers = [.. kinds.Select(Offer)];

        var boost = Veil(cover, "Boost", new(272, BoostRow.Height), new(-Edge, 110 + box.SizeDelta.Y + 8), Anchor.BottomRight);
        BoostRow.Build(boost, "UiProPack", Constants.Propack, hub.propackTimer, hub.propackTimer.OnProPackActivated);
        PressButton(cover, "UiShop", new(272, 52), dead.OnInAppPurchaseButtonPressed, new(-Edge, 42), Anchor.BottomRight, sign: "cart");

        SupplyOffer Offer(Consumable kind, int place)
        {
            var row = Box(box, kind.Sign, new(250, OfferHeight), new(0, -50 - place * OfferHeight), Anchor.Top);
            Sign(row, kind.Sign, 26, new(6, 0), Anchor.Left);
            var count = Number(Box(row, "Count", new(80, OfferHeight), new(44, 0), Anchor.Left), 24, align: TextAlign.Left);
            var buy = PressButton(row, "", new(104, 34), () => dead.Buy(kind), default, Anchor.Right);
            Box(buy.Transform, "Cash", new(26), new(12, 3), Anchor.Left).Picture(World.Current.Assets.Load<Sprite>(Constants.MaxCash));
            return new(kind, count, buy.Object.GetBelow<Text>(hidden: true)!);
        }
    }
}
