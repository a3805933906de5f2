using System.Globalization;
using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Rendering.Device;

/// The threads with which a driver draws when there is no graphics card.
internal static partial class DrawingThreads
{
    const int ManyProcessors = 8, KeepsOther = 0;

    /// Leaves a processor to the game, which would else be interrupted in the middle of a frame. Drivers read this when the window opens.
    public static void LeaveRoom()
    {
        if (OperatingSystem.IsLinux() && Environment.ProcessorCount >= ManyProcessors)
            _ = SetVariable("LP_NUM_THREADS", (Environment.ProcessorCount - 1).ToString(CultureInfo.InvariantCulture), KeepsOther);
    }

    /// The runtime's own variables don't reach drivers.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
