using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

static class LoadingScreen
{
    const int Logos = 3;

    public static LoadingPanel Build(Transform? parent = null)
    {
        var screen = Cover(FullScreen("Loading", LoadingOrder, parent), "LoadingPanel");
        screen.Object.Add<Blocks>();
        screen.Object.Active = false;
        return screen.With<LoadingPanel>((panel, _) =>
        {
            screen.Surface(colour: Colour.Black);
            panel.loadingBackgroundImage = Cover(screen, "Picture").Picture(null);
            panel.loadingBackgroundImage.Fit = ImageFit.Cut;
            ShadeTop(screen, 70, 0.8f);
            ShadeBottom(screen, 330, 0.95f);
            for (int i = 0; i < Logos; i++)
            {
                var logo = Box(screen, "Loadingscreen_01", new(440, 220), new(36, 58), Anchor.BottomLeft).Picture(null);
                logo.Object.Active = false;
                panel.loadingScreenLogo.Add(logo);
            }
            panel.centerLoader = Rings(screen, default, Anchor.Middle);
            panel.cornerLoader = Rings(screen, new(-40, 36), Anchor.BottomRight);
            panel.textToShowText = Box(screen, "Tip", new(900, 40), new(48, 30), Anchor.BottomLeft).Sentence("", 20);
            panel.upperVersionText = Box(screen, "Version", new(120, 18), new(-24, -18), Anchor.TopRight).Sentence("", 13, Quiet, TextAlign.Right);
            panel.serverTitleText = Box(screen, "ServerTitle", new(60, 18), new(24, -18), Anchor.TopLeft).Sentence("UiServer", 13, Quiet);
            panel.serverText = Box(screen, "Server", new(120, 18), new(76, -18), Anchor.TopLeft).Sentence("", 13);
            Box(screen, "Status", new(400, 18), new(24, -38), Anchor.TopLeft).Sentence("", 13, Quiet).Object.Add<Status>();
        });
    }

    static SceneObject Rings(RectTransform screen, Vector2 at, Vector2 on)
    {
        var place = Box(screen, "Rings", new(72), at, on);
        var outer = Sign(place, "arc", 72, colour: Amber);
        var middle = Sign(place, "arcs", 50);
        var inner = Sign(place, "arc", 28, colour: Sky);
        place.Object.Add<LoadingAnimations>(rings => (rings.outerCircle, rings.middleCircle, rings.middleCircle1) =
            (outer.Transform, middle.Transform, inner.Transform));
        return place.Object;
    }
}
