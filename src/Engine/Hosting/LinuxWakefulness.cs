using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// A Linux desktop listens on its bus. Where there is none, the screen itself is told.
internal sealed partial class LinuxWakefulness : Wakefulness
{
    const string Reason = "A game is open";
    const uint StaysBusy = 8, NoWindow = 0;

    static string Program => AppDomain.CurrentDomain.FriendlyName;

    /// Desktops know the first or the second; both hold as long as the line to the bus.
    static BusCall[] Calls =>
    [
        new("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver", "Inhibit", Program, Reason),
        new("org.gnome.SessionManager", "/org/gnome/SessionManager", "Inhibit", Program, NoWindow, Reason, StaysBusy),
    ];

    SessionBus? bus;

    protected override void Keep(bool isAwake)
    {
        bus?.Dispose();
        bus = isAwake ? new(SessionBus.Address, Calls) : null;
        Suspend(WindowSystem.Connection, isAwake ? 1 : 0);
        Flush(WindowSystem.Connection);
    }

    [LibraryImport("libXss.so.1", EntryPoint = "XScreenSaverSuspend")] private static partial void Suspend(nint screen, int isSuspended);
    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")] private static partial void Flush(nint screen);
}
