using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

static class MapLayout
{
    const float Size = 150, Edge = 16, Frame = 4, Arrow = 24;

    /// Dark enough that bright marks stand out on sand and snow.
    static readonly Colour dim = new(0.6f, 0.63f, 0.7f);

    public static bl_MiniMap Build(RectTransform display) =>
        Veil(display, "bl_MiniMap", new(Size), new(Edge, -Edge), Anchor.TopLeft).With<bl_MiniMap>((map, frame) =>
        {
            map.MMUIRoot = frame;
            var window = Cover(frame, "Window", Frame, Frame, Frame, Frame);
            window.Object.Add<Image>(image => (image.Shows, image.Masks, image.TakesPointer) = (false, true, false));
            map.picture = Box(window, "Picture", new(Size)).Picture(null, dim);
            map.MItemUIRoot = Cover(window, "Items");
            map.PlayerIcon = Box(window, "Player", new(Arrow));
            PointUp(Arrow, Skin.Night);
            PointUp(Arrow - 7, Skin.Amber);

            Key("minimapNearer", false);
            Key("minimapFarther", true);

            void PointUp(float size, Colour colour) => Skin.Sign(map.PlayerIcon, "playerArrow", size, colour: colour).Transform.LocalAngles = new(0, 0, 180);

            // Nothing to see: there are keys enough around the map.
            void Key(string control, bool rises)
            {
                var key = Box(frame, control, new(1));
                key.Object.Add<Image>(image => image.Shows = false);
                key.Presses(control).Does(() => map.ChangeHeight(rises));
            }
        });

    /// The mark of another player.
    public static bl_MiniMapItem Mark(PlayerManager player) => player.Object.Add<bl_MiniMapItem>(item =>
    {
        item.Icon = World.Current.Assets.Load<Sprite>("skin/signs/dot");
        item.DeathIcon = World.Current.Assets.Load<Sprite>("skin/signs/skull");
    });
}
