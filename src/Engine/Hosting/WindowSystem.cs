using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// Asks for a screen before the window library does: without one that would end the program on the spot.
internal static partial class WindowSystem
{
    // Never closed: some virtual screens start anew when their last client leaves, and refuse the next one meanwhile.
    public static nint Connection { get; private set; }

    public static bool IsThere => !OperatingSystem.IsLinux() || (Connection = Connection != 0 ? Connection : Connect(0)) != 0;

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Connect(nint name);
}
