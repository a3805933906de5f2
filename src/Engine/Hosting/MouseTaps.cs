using Ferrowind.Engine.Input;

namespace Ferrowind.Engine.Hosting;

/// The mouse buttons that went down since the last frame, however short. The window library only knows how they are now.
internal abstract class MouseTaps
{
    /// None where the system doesn't tell: then only what lasts until the next frame is noticed.
    public static MouseTaps? Open()
    {
        try
        {
            return OperatingSystem.IsWindows() ? new WindowsTaps() : OperatingSystem.IsMacOS() ? new MacTaps() : ScreenTaps.Open();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { return null; }
    }

    /// Once a frame.
    public abstract void AddTo(List<Key> tapped);
}
