namespace Ferrowind.Engine.Interface;

/// Lets what one drags go on when one lets go. It goes as far in frames of any length, and however often the mouse reports.
public struct Momentum
{
    const float Memory = 0.04f; // seconds; a hand that rests for longer throws nothing

    Vector2 moved;

    /// Units a second.
    public Vector2 Speed { get; set; }

    public void Drag(Vector2 by) => moved += by;

    /// Once a frame while the hand holds it.
    public void Hold(float seconds)
    {
        if (seconds > 0) Speed = Vector2.Lerp(moved / seconds, Speed, MathF.Exp(-seconds / Memory));
        moved = Vector2.Zero;
    }

    /// The hand has let go since the last frame. One that hasn't moved since then did so at once, and didn't rest.
    public void LetGo(float seconds)
    {
        if (moved != Vector2.Zero) Hold(seconds);
    }

    /// The way that it goes by itself in a frame.
    public Vector2 Glide(float seconds, float friction)
    {
        float kept = MathF.Exp(-friction * seconds);
        var way = Speed * ((1 - kept) / friction);
        Speed *= kept;
        return way;
    }
}
