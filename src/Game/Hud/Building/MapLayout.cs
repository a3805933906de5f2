using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Glass;

namespace Ferrowind;

static class MapLayout
{
    const float Size = 150, Edge = 16, Frame = 4;

    static readonly Colour dim = new(0.86f, 0.88f, 0.92f, 0.92f);

    public static bl_MiniMap Build(RectTransform display) =>
        Veil(display, "bl_MiniMap", new(Size), new(Edge, -Edge), Anchor.TopLeft).With<bl_MiniMap>((map, frame) =>
        {
            map.MMUIRoot = frame;
            var window = Cover(frame, "Window", Frame, Frame, Frame, Frame);
            window.Object.Add<Image>(image => (image.Shows, image.Masks, image.TakesPointer) = (false, true, false));
            map.picture = Box(window, "Picture", new(Size)).Picture(null, dim);
            map.MItemUIRoot = Cover(window, "Items");
            map.PlayerIcon = Box(window, "Player", new(16));
            Skin.Sign(map.PlayerIcon, "playerArrow", 16, colour: Skin.Amber).Transform.LocalAngles = new(0, 0, 180);
        });

    /// The mark of another player.
    public static bl_MiniMapItem Mark(PlayerManager player) => player.Object.Add<bl_MiniMapItem>(item =>
    {
        item.Icon = World.Current.Assets.Load<Sprite>("skin/signs/dot");
        item.DeathIcon = World.Current.Assets.Load<Sprite>("skin/signs/skull");
    });
}
