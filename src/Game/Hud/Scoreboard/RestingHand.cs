namespace Ferrowind;

/// Tells pointing from fighting: who has just fought goes on moving the mouse for a moment.
public sealed class RestingHand : Component
{
    const float Calm = 0.4f, Slip = 8; // seconds, and points: a resting hand isn't quite still

    Vector2 restsAt;
    float stillFor;

    /// It has rested since this showed, and moved again.
    public bool Points { get; private set; }

    protected override void OnEnable() => (Points, stillFor, restsAt) = (false, 0, World.Current.Input.Pointer);

    protected override void OnFrame()
    {
        var pointer = World.Current.Input.Pointer;
        if (Vector2.Distance(pointer, restsAt) <= Slip)
        {
            stillFor += Time.Delta;
            return;
        }
        Points |= stillFor >= Calm;
        (restsAt, stillFor) = (pointer, 0);
    }
}
