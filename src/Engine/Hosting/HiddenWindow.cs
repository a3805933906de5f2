using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// The game's window on a Linux screen before it shows: the window library keeps its number to itself.
internal static unsafe partial class HiddenWindow
{
    const nint Numbers = 6;

    /// Until then it lies on the screen itself, with the number of its program. 0 when there is none.
    public static nint Find(nint screen)
    {
        nint own = 0, program = Name(screen, "_NET_WM_PID", 0);
        Hold(screen); // asking for a window that has just gone would end the program
        _ = List(screen, Root(screen), out _, out _, out nint* windows, out int count);
        for (int i = 0; i < count; i++)
        {
            _ = Read(screen, windows[i], program, 0, 1, 0, Numbers, out _, out _, out long found, out _, out long* number);
            if (found == 1 && *number == Environment.ProcessId) own = windows[i];
            Free(number);
        }
        Free(windows);
        LetGo(screen);
        return own;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Name(nint screen, string name, int onlyKnown);
    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")] private static partial nint Root(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static partial int List(nint screen, nint window, out nint root, out nint parent, out nint* below, out int count);
    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int Read(nint screen, nint window, nint what, long from, long longs, int deletes, nint wanted,
        out nint kind, out int format, out long count, out long left, out long* values);
    [LibraryImport("libX11.so.6", EntryPoint = "XGrabServer")] private static partial void Hold(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XUngrabServer")] private static partial void LetGo(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XFree")] private static partial void Free(void* memory);
}
