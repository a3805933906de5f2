using System.Runtime.InteropServices;
using Ferrowind.Engine.Storage;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// The window without its frame, as large as the screen that it is on. The next start remembers both.
internal static unsafe partial class FullScreen
{
    const string Preference = "fullScreen"; // the screen's number, counted from 1
    const int NotFull = 0, MostLooks = 20;
    const double SecondsBetweenLooks = 0.01;
    const int Remove = 0, Add = 1, ClientMessage = 33, Longs = 32, ForDesktop = 1 << 19 | 1 << 20, EventLongs = 24;
    const nint Names = 4;

    public static void Toggle(Preferences preferences)
    {
        bool isFull = !Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        nint window = OperatingSystem.IsLinux() ? Focused() : 0;
        if (!isFull) TellDesktop(window, Remove);
        Change();
        if (isFull) TellDesktop(window, Add);
        preferences.Set(Preference, isFull ? Raylib.GetCurrentMonitor() + 1 : NotFull);
    }

    /// As the player left it. To be called before the window shows, so that it never has another size.
    public static void Restore(Preferences preferences)
    {
        int number = preferences.GetInt(Preference);
        if (number == NotFull) return;
        if (number <= Raylib.GetMonitorCount()) MoveTo(number - 1);
        Change();
        if (!OperatingSystem.IsLinux()) return;
        nint screen = WindowSystem.Connection;
        long full = Name(screen, "_NET_WM_STATE_FULLSCREEN", 0);
        if (HiddenWindow.Find(screen) is var window and not 0) Write(screen, window, Name(screen, "_NET_WM_STATE", 0), Names, Longs, 0, &full, 1);
        Flush(screen);
    }

    /// A desktop moves windows in its own time.
    static void MoveTo(int monitor)
    {
        GameWindow.Centre(monitor, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        for (int look = 0; look < MostLooks && Raylib.GetCurrentMonitor() != monitor; look++) Raylib.WaitTime(SecondsBetweenLooks);
    }

    static void Change()
    {
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // else it would hide the program to which the player turns
    }

    /// On Linux the bars of the desktop make way only for a window that says so.
    static void TellDesktop(nint window, int change)
    {
        if (window == 0) return;
        nint screen = WindowSystem.Connection, state = Name(screen, "_NET_WM_STATE", 0), full = Name(screen, "_NET_WM_STATE_FULLSCREEN", 0);
        long* longs = stackalloc long[EventLongs];
        new Span<long>(longs, EventLongs).Clear();
        *(Message*)longs = new() { Kind = ClientMessage, Window = window, What = state, Format = Longs, Change = change, State = full };
        Send(screen, Root(screen), 0, ForDesktop, longs);
        Flush(screen);
    }

    /// The window library keeps the number to itself, but whoever presses the key is in the window.
    static nint Focused()
    {
        AskFocus(WindowSystem.Connection, out nint window, out _);
        return window;
    }

    // As the system lays it out
    [StructLayout(LayoutKind.Explicit)]
    struct Message
    {
        [FieldOffset(0)] public int Kind;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint What;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public long Change;
        [FieldOffset(64)] public nint State;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XGetInputFocus")] private static partial void AskFocus(nint screen, out nint window, out int next);
    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Name(nint screen, string name, int onlyKnown);
    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")] private static partial nint Root(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")] private static partial void Send(nint screen, nint to, int passOn, long listeners, long* message);
    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial void Write(nint screen, nint window, nint what, nint kind, int format, int mode, long* values, int count);
    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")] private static partial void Flush(nint screen);
}
