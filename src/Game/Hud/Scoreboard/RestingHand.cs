namespace Ferrowind;

/// Tells pointing from fighting: who has just fought goes on moving the mouse for a while, with short rests between.
public sealed class RestingHand : Component
{
    const float Calm = 0.4f, Arrives = 0.05f; // seconds
    const float Slip = 8, LongestWay = 800; // points: a resting hand isn't quite still

    Vector2 restsAt;
    float stillFor, way;

    /// From a rest it has gone straight to where it is now.
    public bool Points { get; private set; }

    protected override void OnEnable() => (Points, stillFor, way, restsAt) = (false, 0, float.MaxValue, World.Current.Input.Pointer);

    protected override void OnFrame()
    {
        var pointer = World.Current.Input.Pointer;
        float step = Vector2.Distance(pointer, restsAt);
        if (step <= Slip) stillFor += Time.Delta;
        else
        {
            way = stillFor >= Calm ? step : way + step;
            (restsAt, stillFor) = (pointer, 0);
        }
        Points = way <= LongestWay && (Points || stillFor >= Arrives);
    }
}
