namespace Ferrowind;

/// Where the middle of a group lies on a screen of some size, and how large the group is there.
public readonly record struct HudPlace(Vector2 Middle, Vector2 Screen, float Scale)
{
    public const float Smallest = 0.5f, Largest = 2;

    public bool IsSound => float.IsFinite(Middle.X + Middle.Y) && Screen is { X: > 0, Y: > 0 } && Scale is >= Smallest and <= Largest;

    /// On a screen of another size it keeps its distance to the nearest edges, or to the middle between them.
    public Vector2 On(Vector2 screen)
    {
        var near = new Vector2(Nearest(Middle.X / Screen.X), Nearest(Middle.Y / Screen.Y));
        return near * screen + (Middle - near * Screen);
    }

    static float Nearest(float part) => Math.Clamp(MathF.Round(part * 2) / 2, 0, 1);
}
