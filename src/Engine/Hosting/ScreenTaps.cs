using System.Runtime.InteropServices;
using Ferrowind.Engine.Input;

namespace Ferrowind.Engine.Hosting;

/// An X screen reports each press to whoever wants to hear of it, also while a window holds the mouse.
internal sealed unsafe partial class ScreenTaps : MouseTaps
{
    const int AllMice = 1, RawPress = 15, General = 35, EventLongs = 24, MaskBytes = 4, Major = 2, Minor = 2;
    const string Extension = "XInputExtension";

    static readonly Dictionary<int, Key> buttons = new()
        { [1] = Key.MouseLeft, [2] = Key.MouseMiddle, [3] = Key.MouseRight, [8] = Key.MouseBack, [9] = Key.MouseForward };

    readonly nint screen;
    readonly int extension;

    ScreenTaps(nint screen, int extension) => (this.screen, this.extension) = (screen, extension);

    public new static ScreenTaps? Open()
    {
        nint screen = Connect(0);
        int major = Major, minor = Minor;
        if (screen == 0 || Find(screen, Extension, out int extension, out _, out _) == 0 || AskVersion(screen, ref major, ref minor) != 0) return null;
        byte* wanted = stackalloc byte[MaskBytes];
        new Span<byte>(wanted, MaskBytes).Clear();
        wanted[RawPress / 8] = 1 << RawPress % 8;
        var mask = new Mask { Mouse = AllMice, Length = MaskBytes, Events = wanted };
        Listen(screen, Root(screen), &mask, 1);
        Flush(screen);
        return new(screen, extension);
    }

    public override void AddTo(List<Key> tapped)
    {
        long* buffer = stackalloc long[EventLongs];
        var message = (Message*)buffer;
        while (Waiting(screen) > 0)
        {
            Next(screen, buffer);
            if (message->Kind != General || message->Extension != extension || Open(screen, message) == 0) continue;
            if (message->What == RawPress && buttons.TryGetValue(message->Press->Button, out var key)) tapped.Add(key);
            Close(screen, message);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Mask
    {
        public int Mouse, Length;
        public byte* Events;
    }

    // As the system lays them out; what isn't read has no name
    [StructLayout(LayoutKind.Explicit)]
    struct Message
    {
        [FieldOffset(0)] public int Kind;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int What;
        [FieldOffset(48)] public RawButton* Press;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawButton
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")] private static partial nint Connect(nint name);
    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")] private static partial nint Root(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XQueryExtension", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Find(nint screen, string name, out int extension, out int firstEvent, out int firstError);
    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")] private static partial void Flush(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XPending")] private static partial int Waiting(nint screen);
    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")] private static partial void Next(nint screen, long* message);
    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")] private static partial int Open(nint screen, Message* message);
    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")] private static partial void Close(nint screen, Message* message);
    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")] private static partial int AskVersion(nint screen, ref int major, ref int minor);
    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")] private static partial void Listen(nint screen, nint window, Mask* mask, int count);
}
