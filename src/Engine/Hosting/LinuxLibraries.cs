using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// What a window needs on Linux, and a bare system lacks. Without the others of these packages the game is poorer, but runs.
internal static class LinuxLibraries
{
    public const string Advice = "apt-get install libgl1 libx11-6 libxrandr2 libxi6 libxcursor1 libxinerama1 libxss1 libasound2";

    static readonly string[] needed = ["libX11.so.6", "libGL.so.1"];

    public static string? Missing => OperatingSystem.IsLinux() ? needed.FirstOrDefault(library => !NativeLibrary.TryLoad(library, out _)) : null;
}
