namespace Ferrowind;

/// Keeps a picture's shape: bars above and below where the screen is narrower, and a picture cut there where it is wider.
public sealed class CameraResizer : Component
{
    public float keepAspect = 16f / 9;

    protected override void OnStart()
    {
        float bars = 1 - World.Screen.Width / World.Screen.Height / keepAspect;
        Object.Get<Camera>()!.Viewport = new(0, bars / 2, 1, 1 - bars);
    }
}
