namespace Ferrowind;

/// Lets the arrow keys turn what one can also take in hand, as long as nothing lies over it.
public sealed class RotationPlayer : Component
{
    public string horizontalString = "Horizontal";

    /// Degrees a second.
    public float RSpeed = 150;

    public RotationPlayerSelection hand = null!;

    Vector2 Middle => ((RectTransform)Transform).Centre is var centre ? new(centre.X, centre.Y) : default;

    bool IsFree => World.Screen.HitsAt(Middle) is [var top, ..] && top == Object;

    protected override void OnFrame()
    {
        float push = Input.Axis(horizontalString);
        if (push != 0 && IsFree) hand.Swing(-push * RSpeed);
    }
}
