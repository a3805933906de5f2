using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

public static partial class Skin
{
    /// In capitals. The term is translated; without one the text is filled in later.
    public static Text Headline(this RectTransform element, string term, float size, Colour? colour = null, TextAlign align = TextAlign.Left) =>
        element.Write(term, size, colour, align, Capitals);

    public static Text Sentence(this RectTransform element, string term, float size = 15, Colour? colour = null, TextAlign align = TextAlign.Left) =>
        element.Write(term, size, colour, align, null);

    static Text Write(this RectTransform element, string term, float size, Colour? colour, TextAlign align, string? font)
    {
        var text = element.Words("", size, colour ?? Paper, align, font);
        text.Shadow = TextShadow.Below;
        if (term != "") element.Object.Add<LocalizedText>(localized => localized.Term = term);
        return text;
    }

    /// A white sign such as "play" or "options".
    public static Image Sign(Transform parent, string name, float size, Vector2 at = default, Vector2? on = null, Colour? colour = null) =>
        Box(parent, "Sign", new(size), at, on).Picture(SignOf(name), colour ?? Paper);

    public static Sprite? SignOf(string name) => World.Current.Assets.Load<Sprite>(Signs + name);
}
