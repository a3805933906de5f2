namespace Ferrowind;

/// What the interface must know of the window's shape; the screen itself fits the canvases.
public static class CanvasResolutions
{
    /// Twice as wide as high, or wider.
    public static bool isDeviceBiggerResolution => World.Current.Screen.IsWide;
}
