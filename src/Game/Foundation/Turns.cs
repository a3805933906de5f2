namespace Ferrowind;

/// Turns slowly for as long as it shows.
public sealed class Turns : Component
{
    public float degreesPerSecond = -14;

    protected override void OnFrame() => Transform.LocalAngles = new(0, 0, (float)(Time.Now * degreesPerSecond % 360));
}
