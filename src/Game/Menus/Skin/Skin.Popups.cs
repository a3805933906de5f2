using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

public static partial class Skin
{
    const float ButtonRow = 54;

    public static Text PopupTitle(RectTransform box, string term) =>
        Box(box, "Title", new(box.SizeDelta.X - 60, 44), new(0, -20), Anchor.Top).Headline(term, 36, align: TextAlign.Centre);

    /// Above the buttons, and filled in when the popup opens.
    public static Text PopupText(RectTransform box)
    {
        var text = Cover(box, "Text", 40, ButtonRow + 40, 40, box.SizeDelta.Y > 220 ? 70 : 30).Sentence("", 19, align: TextAlign.Centre);
        text.Wraps = true;
        return text;
    }

    /// Buttons put into it stand side by side in the middle.
    public static RectTransform PopupButtons(RectTransform box) => Box(box, "Buttons", new(0, ButtonRow), new(0, 28), Anchor.Bottom).Row(gap: 18);
}
