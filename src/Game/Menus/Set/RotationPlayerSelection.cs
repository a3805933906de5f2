namespace Ferrowind;

/// Where one takes hold of what the menu shows, a soldier or a gun. It turns as far as the hand moves, and swings out afterwards.
public sealed class RotationPlayerSelection : Component, IPointerEvents
{
    const float Friction = 4;

    /// Degrees for each point of the screen.
    public float rotationSpeed = 0.55f;

    public Transform? turned;

    Quaternion start;
    Momentum momentum; // in degrees
    bool isHeld;

    /// The invisible element above what is shown.
    public static RotationPlayerSelection Build(RectTransform place)
    {
        place.Surface(colour: Colour.Clear);
        var hand = place.Object.Add<RotationPlayerSelection>();
        place.Object.Add<RotationPlayer>(keys => keys.hand = hand);
        return hand;
    }

    /// At so many degrees a second, unless somebody holds it.
    public void Swing(float degreesPerSecond)
    {
        if (!isHeld) momentum.Speed = new(degreesPerSecond, 0);
    }

    protected override void OnEnable() => start = turned?.LocalRotation ?? Quaternion.Identity;

    /// It stands again as before.
    protected override void OnDisable()
    {
        if (turned.Live() is { } shown) shown.LocalRotation = start;
        (isHeld, momentum) = (false, default);
    }

    void IPointerEvents.OnPointerDown(Pointer p) => (isHeld, momentum) = (true, default);

    void IPointerEvents.OnPointerUp(Pointer p)
    {
        isHeld = false;
        momentum.LetGo(Time.Delta);
    }

    void IPointerEvents.OnPointerDrag(Pointer p)
    {
        float angle = -p.Moved.X * rotationSpeed;
        Turn(angle);
        momentum.Drag(new(angle, 0));
    }

    protected override void OnFrame()
    {
        if (isHeld) momentum.Hold(Time.Delta);
        else Turn(momentum.Glide(Time.Delta, Friction).X);
    }

    void Turn(float angle)
    {
        if (angle != 0 && turned.Live() is { } shown) shown.LocalRotation = Orientation.FromAngles(new(0, angle, 0)) * shown.LocalRotation;
    }
}
