using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The pages of local games. They lie beside the dashboard, whose showing ends the lobby.
static class LanScreens
{
    /// Among the hub's panels.
    public const int HubPanel = 2;

    public static readonly Vector2 page = new(1208, 506);

    const float FromMiddle = -5;

    public static SceneObject Build(RectTransform screens)
    {
        var all = Cover(screens, "Lan");
        all.Object.Active = false;
        EntranceScreen.Build(all);
        HostSetupScreen.Build(all);
        GamesNearbyScreen.Build(all);
        LobbyScreen.Build(all);
        return all.Object;
    }

    /// Whichever is open.
    public static void Close(UiManager panels)
    {
        panels.lanCreateJoinPanel.DisableInUi();
        panels.lanGameDataSetPanel.DisableInUi();
        panels.lanJoinGamePanel.DisableInUi();
        panels.lanPlayerListPanel.DisableThisPanel();
    }

    /// For one of them, which is hidden until it is opened.
    public static RectTransform Hidden<T>(RectTransform all)
    {
        var place = Cover(all, typeof(T).Name);
        place.Object.Active = false;
        return place;
    }

    /// The map of a city at night, and before it the place for what is on the page.
    public static RectTransform OnMapTable(RectTransform place, out Image map)
    {
        Cover(place, "Wall").Surface(colour: Night);
        map = Cover(place, "Background").Picture(null, Colour.White.WithAlpha(0.8f));
        map.Fit = ImageFit.Cut;
        ShadeTop(place, 260, 0.9f);
        ShadeBottom(place, 140, 0.6f);
        return Box(place, "Page", page, new(0, FromMiddle));
    }
}
