namespace Ferrowind.Engine.Interface;

/// What lies behind letters: a shadow when it is shifted, an outline when it is wide, a glow when it is soft. In units of the virtual screen.
public readonly record struct TextShadow(Colour Colour, Vector2 Offset, float Width = 0, float Softness = 0)
{
    /// Keeps light letters readable on any picture.
    public static readonly TextShadow Below = new(new(0, 0, 0, 0.63f), new(0, -2), Softness: 0.5f);

    public static TextShadow Outline(Colour colour, float width = 1.5f) => new(colour, Vector2.Zero, width);
}
