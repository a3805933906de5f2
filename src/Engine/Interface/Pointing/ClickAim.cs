namespace Ferrowind.Engine.Interface;

/// Tells what the player does with what he sees from what he was doing before it was there: whoever fires goes on for a moment when a window opens.
internal sealed class ClickAim(Clock time)
{
    const double Calm = 0.4; // seconds with the button up, after which the next press is meant
    const float Rest = 8;    // a resting hand isn't quite still

    Vector2 restsAt;
    double lastFrame, freeSince, movedAt, aimedAt, lastDown;
    bool wasFree;

    /// Once a frame. A pointer that was put somewhere is meant to be there.
    public void Follow(bool isFree, Vector2 point, bool isPlaced)
    {
        if (isFree && !wasFree) freeSince = lastFrame; // what frees it has come then
        if (isPlaced) aimedAt = time.Now;
        if (!wasFree) restsAt = point;
        else if ((point - restsAt).Length() > Rest) (restsAt, movedAt) = (point, time.Now);
        (wasFree, lastFrame) = (isFree, time.Now);
    }

    /// The pointer has gone there, instead of lying where something appeared.
    public bool HasCome(double shownSince) => Math.Max(shownSince, freeSince) < Math.Max(movedAt, aimedAt);

    /// At each press, also one that no element gets.
    public bool IsMeant(double shownSince)
    {
        double came = Math.Max(shownSince, freeSince);
        bool isMeant = came < aimedAt || time.Now - Math.Max(came, lastDown) >= Calm;
        if (isMeant) aimedAt = time.Now;
        return isMeant;
    }

    /// In each frame with the button down: when frames are slow, quick clicks look like one long press.
    public void Hold() => lastDown = time.Now;
}
