namespace Ferrowind.Engine.Interface;

/// The colours that a widget's face is multiplied with. A face can't become brighter than its picture, so it rests a little darker.
public sealed record WidgetTints(Colour Usually, Colour Hovered, Colour Pressed, Colour Off)
{
    public static readonly WidgetTints Usual = new(Grey(0.9f), Colour.White, Grey(0.72f), Grey(0.55f).WithAlpha(0.6f));

    static Colour Grey(float value) => new(value, value, value);
}
