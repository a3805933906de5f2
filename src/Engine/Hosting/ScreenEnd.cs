using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// On Linux a screen may go before its programs: when a desktop ends or crashes. Its library tells so and then ends the program on the spot.
internal static unsafe partial class ScreenEnd
{
    static Action save = () => { };
    static int windowThread;

    /// What to do first. It runs on the thread of the window, while that speaks with the screen.
    public static void Watch(Action save)
    {
        (ScreenEnd.save, windowThread) = (save, Environment.CurrentManagedThreadId);
        if (OperatingSystem.IsLinux()) HearOfEnd(&Hear);
    }

    /// No more is left to do than to leave: whatever else the program did on its way out would ask for the screen again.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Hear(nint screen)
    {
        if (Environment.CurrentManagedThreadId == windowThread) save();
        Leave(0);
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")] private static partial nint HearOfEnd(delegate* unmanaged[Cdecl]<nint, int> hear);
    [LibraryImport("libc", EntryPoint = "_exit")] private static partial void Leave(int code);
}
