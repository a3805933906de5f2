using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

static class MapLayout
{
    const float Size = 154, Edge = 16, Frame = 7, Arrow = 24, Button = 34;

    /// Dark enough that bright marks stand out on sand and snow.
    static readonly Colour dim = new(0.6f, 0.63f, 0.7f);

    public static bl_MiniMap Build(RectTransform display) =>
        Veil(display, "bl_MiniMap", new(Size), new(Edge, -Edge), Anchor.TopLeft).With<bl_MiniMap>((map, frame) =>
        {
            map.MMUIRoot = frame;
            map.PlaceSmall(frame.Anchored, 1);
            var window = Cover(frame, "Window", Frame, Frame, Frame, Frame);
            window.Object.Add<Image>(image => (image.Shows, image.Masks) = (false, true));
            window.Object.Add<bl_MaskHelper>().onDrag += map.CameraPositionControllOnDrag;
            map.hand = window.Object.Add<MinimapCameraController>();
            map.ground = Cover(window, "Ground").Picture(null);
            map.picture = Box(window, "Picture", new(Size)).Picture(null, dim);
            map.MItemUIRoot = Cover(window, "Items");
            map.PlayerIcon = Box(window, "Player", new(Arrow));
            PointUp(Arrow, Skin.Night);
            PointUp(Arrow - 7, Skin.Amber);
            map.controls = Controls(map, frame);

            void PointUp(float size, Colour colour) => Skin.Sign(map.PlayerIcon, "playerArrow", size, colour: colour).Transform.LocalAngles = new(0, 0, 180);
        });

    /// Beside the large map only, but their keys always work.
    static CanvasGroup Controls(bl_MiniMap map, RectTransform frame)
    {
        var controls = Cover(frame, "Controls");
        Place("minimapNearer", "buy", 0).Does(() => map.ChangeHeight(false));
        Place("minimapFarther", "minus", 1).Does(() => map.ChangeHeight(true));
        Place("minimapRotation", "north", 2).Does(map.TurnNorth);
        var hand = Box(controls, "Drag", new(Button), At(3), Anchor.TopRight);
        Skin.Sign(hand, "pickup", Button - 8, new(0, 2));
        KeyName(hand, "FreeCursor", new(0, -4), Anchor.Bottom);
        return controls.Object.Add<CanvasGroup>();

        RectTransform Place(string name, string sign, int number) => Lens(controls, name, sign, Button, name, At(number), Anchor.TopRight);
        static Vector2 At(int number) => new(Button + 8, -number * (Button + 8));
    }

    /// The mark of another player.
    public static bl_MiniMapItem Mark(PlayerManager player) => player.Object.Add<bl_MiniMapItem>(item =>
    {
        item.Icon = Skin.SignOf("dot");
        item.DeathIcon = Skin.SignOf("skull");
    });

    /// The mark of the way out, hidden until the rules allow it.
    public static void MarkGate(SceneObject gate)
    {
        gate.Add<bl_MiniMapItem>(item =>
        {
            (item.Icon, item.IconColor, item.Size, item.m_Effect) = (Skin.SignOf("gate"), Skin.Amber, 18, ItemEffect.Pulsing);
            item.HideItem();
        });
        gate.Add<MinimapMaGateNuBhavishya>();
    }

    public static void MarkBomb(SceneObject bomb) => bomb.Add<bl_MiniMapItem>(item =>
        (item.Icon, item.IconColor, item.OffScreen, item.m_Effect) = (Skin.SignOf("bomb"), Skin.Amber, false, ItemEffect.Fade));
}
