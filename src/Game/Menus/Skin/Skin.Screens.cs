using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

public static partial class Skin
{
    // Which canvas covers which
    public const int MatchOrder = 0, MenuOrder = 10, PopupOrder = 20, LoadingOrder = 30, FaderOrder = 40;

    /// The game's name in letters.
    public static RectTransform Wordmark(Transform parent, float height, Vector2 at = default, Vector2? on = null)
    {
        var mark = Box(parent, "Wordmark", new(height * 4.1f, height), at, on);
        var name = Cover(mark, "Name", right: height * 0.7f).Headline("", height, align: TextAlign.Right);
        name.Value = "FERROWIND";
        var number = Box(mark, "Number", new(height * 0.56f, height * 0.72f), new(0, height * 0.03f), Anchor.Right);
        number.Picture(null, Amber);
        number.Words("2", height * 0.78f, Night, TextAlign.Centre, Capitals);
        return mark;
    }

    public static ScreenFader Fader(Transform? parent = null)
    {
        var sheet = Cover(FullScreen("Fader", FaderOrder, parent), "Sheet");
        var image = sheet.Surface(colour: Colour.Black.WithAlpha(0));
        sheet.Object.Active = false;
        return sheet.Parent!.Object.Add<ScreenFader>(fader => fader.fadeInOutImage = image);
    }
}
