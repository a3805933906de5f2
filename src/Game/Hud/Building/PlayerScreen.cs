using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

/// The two pieces of interface that go with a player: one for himself, one for all who see him.
static class PlayerScreen
{
    const int Order = -6, ArrowOrder = -8, Attackers = 8;
    const float ArrowWay = 127, RingSize = 62, DialSize = 84, DialPart = 0.1f, AboveHead = 2.25f, LetGoSize = 36;

    /// Who kills at arm's length is offered his victim's gun at once, below the cross-hair.
    const float BesideOffers = 236;

    public static PlayerUiManager Build(PlayerManager player) => FullScreen("PlayerHud", Order).With<PlayerUiManager>((manager, screen) =>
    {
        manager.damageHud = Part("Damage").With<DamageHUD>((damage, part) =>
        {
            (damage.canvas, damage.player) = (Hidden(part), player.Transform);
            for (int i = 0; i < Attackers; i++) damage.inActiveDirections.Add(Direction(part));
        });
        manager.reloadIndicatorUi = Part("Reload").With<ReloadingIndicatorUI>((reload, part) =>
        {
            reload.canvas = Hidden(part);
            reload.reloadFillImage = Box(part, "Ring", new(RingSize)).Picture(Art("hoop"), Skin.Amber);
            reload.reloadFillImage.Fill = FillKind.Radial;
        });
        manager.gunClipIndicator = Part("Clip").With<GunClipIndicator>((dial, part) =>
        {
            dial.canvas = Hidden(part);
            dial.transformsToRotate = [Arc(part, 90), Arc(part, -90)];
        });
        manager.killRewardShower = Part("Reward").With<KillRewardShower>((reward, part) =>
        {
            reward.canvas = Hidden(part);
            var background = Veil(part, "bg", new(150, 44), new(BesideOffers, 0));
            reward.bg = background.Object.Add<CanvasGroup>();
            reward.showXpText = Number(Box(background, "Text", new(200, 40)), 30, Skin.Amber);
            reward.showXpText.Shadow = Rim;
        });
        var ladder = Part("Ladder");
        manager.ladderIcon = Hidden(ladder);
        Skin.Sign(ladder, "ladder", 44, new(0, -150));
        Lens(ladder, "LetGo", "jump", LetGoSize, Constants.JumpString, new(0, -202), Anchor.Middle, Constants.JumpString);

        RectTransform Part(string name) => Cover(screen, name);
    });

    public static PlayerIndicatorArrow BuildArrow(PlayerManager player) => FullScreen("NameArrow", ArrowOrder).With<PlayerIndicatorArrow>((arrow, screen) =>
    {
        var above = new SceneObject("AboveHead", player.Transform).Transform;
        above.LocalPosition = new(0, AboveHead, 0);
        (arrow.player, arrow.target, arrow.canvas) = (player, above, screen.Object.Get<Canvas>()!);
        arrow.arrowImage = Skin.Sign(screen, "playerArrow", 14, colour: Skin.Foe);
        arrow.playerName = Skin.Sentence(Box(arrow.arrowImage.Transform, "Name", new(200, 20), new(0, 18)), "", 14);
        (arrow.playerName.Align, arrow.playerName.Plain, arrow.playerName.Shadow) = (TextAlign.Centre, true, Rim);
    });

    static Canvas Hidden(RectTransform part) => part.Object.Add<Canvas>(canvas => canvas.Enabled = false);

    /// The arrow lies down to the left of its pivot and points outwards.
    static RectTransform Direction(RectTransform part)
    {
        var pivot = Box(part, "Direction", new(1));
        var arrow = Skin.Sign(pivot, "hitArrow", 46, new(-ArrowWay), colour: Skin.Red);
        arrow.Transform.LocalAngles = new(0, 0, 135);
        pivot.Object.Active = false;
        return pivot;
    }

    /// A thin piece of a ring around the cross-hair, with its middle at this angle from the top.
    static RectTransform Arc(RectTransform part, float at)
    {
        var pivot = Box(part, "Dial", new(1));
        var arc = Box(pivot, "Arc", new(DialSize)).Picture(Art("hoop"), Skin.Paper.WithAlpha(0.6f));
        (arc.Fill, arc.FillAmount) = (FillKind.Radial, DialPart);
        arc.Transform.LocalAngles = new(0, 0, at + DialPart * 180);
        return pivot;
    }
}
