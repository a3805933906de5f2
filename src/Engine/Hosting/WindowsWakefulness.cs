using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// Windows takes a wish for the screen's power; its screen saver asks the window before it starts.
internal sealed unsafe partial class WindowsWakefulness : Wakefulness
{
    const uint UntilFurtherNotice = 0x80000000, NeedsComputer = 1, NeedsScreen = 2, SystemCommand = 0x112;
    const int WindowProcedure = -4, ScreenSaver = 0xF140, CommandBits = 0xFFF0;

    static nint usual;
    static bool isAwake;

    protected override void Keep(bool isAwake)
    {
        WindowsWakefulness.isAwake = isAwake;
        _ = Wish(isAwake ? UntilFurtherNotice | NeedsComputer | NeedsScreen : UntilFurtherNotice);
        if (usual != 0) return;
        delegate* unmanaged<nint, uint, nint, nint, nint> hear = &Hear;
        usual = Replace((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)hear);
    }

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint command, nint place) =>
        message == SystemCommand && (command & CommandBits) == ScreenSaver && isAwake ? 0 : Pass(usual, window, message, command, place);

    [LibraryImport("kernel32.dll", EntryPoint = "SetThreadExecutionState")] private static partial uint Wish(uint needs);
    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")] private static partial nint Replace(nint window, int what, nint value);
    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")] private static partial nint Pass(nint to, nint window, uint message, nint w, nint l);
}
