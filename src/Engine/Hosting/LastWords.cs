using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// Tells why the program ends.
internal static partial class LastWords
{
    const uint WithErrorSign = 0x10;

    /// On Windows, who clicks on the game sees no console.
    public static void Say(string sentence)
    {
        Console.Error.WriteLine(sentence);
        if (OperatingSystem.IsWindows()) ShowMessage(0, sentence, AppDomain.CurrentDomain.FriendlyName, WithErrorSign);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint look);
}
