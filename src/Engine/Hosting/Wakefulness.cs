namespace Ferrowind.Engine.Hosting;

/// Keeps the screen from darkening and locking while nobody touches the computer. Every system forgets the wish by itself when the program
/// is gone, however it ended.
internal abstract class Wakefulness
{
    static Wakefulness? system;
    static bool isOn;

    /// Once a frame, on the thread of the window.
    public static void Follow(bool isWanted)
    {
        if (isOn == isWanted) return;
        isOn = isWanted;
        system ??= OperatingSystem.IsWindows() ? new WindowsWakefulness() : OperatingSystem.IsMacOS() ? new MacWakefulness() : new LinuxWakefulness();
        try { system.Keep(isWanted); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { } // then the screen does as it likes
    }

    protected abstract void Keep(bool isAwake);
}
