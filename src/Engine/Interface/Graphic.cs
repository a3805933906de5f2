namespace Ferrowind.Engine.Interface;

/// Something to see on an element.
public abstract class Graphic : Component
{
    public Colour Colour { get; set; } = Colour.White;

    /// The pointer meets it and no longer what lies behind.
    public bool TakesPointer { get; set; } = true;

    /// What a widget puts over the colour to show that it is touched or off.
    [field: NotCopied] internal Colour Tint { get; set; } = Colour.White;

    [field: NotCopied] internal double ShownSince { get; private set; }

    internal RectTransform Element => Transform as RectTransform
        ?? throw new InvalidOperationException($"{Name} is no element: make it with SceneObject.Element");

    internal abstract void Draw(Painter painter);

    protected override void OnEnable() => ShownSince = Time.Now;

    internal Colour Tinted(Colour colour, Painter painter) =>
        new(colour.R * Tint.R, colour.G * Tint.G, colour.B * Tint.B, colour.A * Tint.A * painter.Alpha);
}
