namespace Ferrowind;

/// A flash that goes out by itself.
public sealed class MuzzleControl : Component
{
    public float timeToDisable = 0.05f;

    float t;

    protected override void OnEnable() => t = 0;

    protected override void OnFrame()
    {
        t += Time.Delta;
        if (t >= timeToDisable) Object.Active = false;
    }
}
