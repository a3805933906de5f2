using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Hosting;

/// The Mac keeps a list of who needs the screen, and why.
internal sealed partial class MacWakefulness : Wakefulness
{
    const string Power = "/System/Library/Frameworks/IOKit.framework/IOKit", Texts = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const uint Utf8 = 0x08000100, On = 255;

    uint entry;

    protected override void Keep(bool isAwake)
    {
        if (!isAwake)
        {
            _ = Strike(entry);
            return;
        }
        nint need = Text(0, "PreventUserIdleDisplaySleep", Utf8), reason = Text(0, AppDomain.CurrentDomain.FriendlyName, Utf8);
        _ = Enter(need, On, reason, out entry);
        Release(need);
        Release(reason);
    }

    [LibraryImport(Power, EntryPoint = "IOPMAssertionCreateWithName")] private static partial int Enter(nint need, uint level, nint reason, out uint entry);
    [LibraryImport(Power, EntryPoint = "IOPMAssertionRelease")] private static partial int Strike(uint entry);
    [LibraryImport(Texts, EntryPoint = "CFStringCreateWithCString", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Text(nint allocator, string text, uint encoding);
    [LibraryImport(Texts, EntryPoint = "CFRelease")] private static partial void Release(nint thing);
}
