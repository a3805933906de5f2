namespace Ferrowind;

/// Where one takes hold of what the menu shows, a soldier or a gun. It turns as far as the hand moves, or while an arrow key is held, and swings out afterwards.
public sealed class RotationPlayerSelection : Component, IPointerEvents
{
    const float Friction = 4, Grip = 25;
    const float KeySpeed = 150; // degrees a second
    const string Keys = "Horizontal";

    /// Degrees for each point of the screen.
    public float rotationSpeed = 0.55f;

    public Transform? turned;

    Quaternion start;
    float speed;
    bool isHeld;

    protected override void OnEnable() => start = turned?.LocalRotation ?? Quaternion.Identity;

    Vector2 Middle => ((RectTransform)Transform).Centre is var centre ? new(centre.X, centre.Y) : default;

    /// Nothing lies over it.
    bool IsFree => World.Screen.HitsAt(Middle) is [var top, ..] && top == Object;

    /// It stands again as before.
    protected override void OnDisable()
    {
        if (turned.Live() is { } shown) shown.LocalRotation = start;
        (isHeld, speed) = (false, 0);
    }

    void IPointerEvents.OnPointerDown(Pointer p) => (isHeld, speed) = (true, 0);
    void IPointerEvents.OnPointerUp(Pointer p) => isHeld = false;

    void IPointerEvents.OnPointerDrag(Pointer p)
    {
        float angle = -p.Moved.X * rotationSpeed;
        Turn(angle);
        if (Time.Delta > 0) speed = (speed + angle / Time.Delta) / 2;
    }

    protected override void OnFrame()
    {
        float push = isHeld ? 0 : Input.Axis(Keys);
        if (push != 0 && IsFree) speed = -push * KeySpeed;
        if (!isHeld) Turn(speed * Time.Delta);
        speed *= MathF.Exp(-(isHeld ? Grip : Friction) * Time.Delta);
    }

    void Turn(float angle)
    {
        if (angle != 0 && turned.Live() is { } shown) shown.LocalRotation = Orientation.FromAngles(new(0, angle, 0)) * shown.LocalRotation;
    }
}
