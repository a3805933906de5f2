using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// Where there is no such OpenGL as the game needs, the window library tells so in its log, and crashes right afterwards.
internal static unsafe class DriverTrouble
{
    const string NoSuchOpenGl = "GLFW: Error: 6554";

    static Action found = () => { };

    /// Before the first window opens.
    public static void Watch(Action found)
    {
        DriverTrouble.found = found;
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        Console.Error.WriteLine(text);
        if (text.Contains(NoSuchOpenGl, StringComparison.Ordinal) && !Raylib.IsWindowReady()) found();
    }
}
