using System.Runtime.InteropServices;
using Ferrowind.Engine.Input;

namespace Ferrowind.Engine.Hosting;

/// Windows remembers for each button whether it was pressed since one asked last.
internal sealed partial class WindowsTaps : MouseTaps
{
    const int WasPressed = 1, AreSwapped = 23;

    static readonly (int Code, Key Key)[] buttons = [(1, Key.MouseLeft), (2, Key.MouseRight), (4, Key.MouseMiddle), (5, Key.MouseBack), (6, Key.MouseForward)];

    public override void AddTo(List<Key> tapped)
    {
        bool isLeftHanded = Setting(AreSwapped) != 0; // the codes are those of the buttons themselves
        foreach (var (code, key) in buttons)
            if ((State(code) & WasPressed) != 0)
                tapped.Add(!isLeftHanded ? key : key == Key.MouseLeft ? Key.MouseRight : key == Key.MouseRight ? Key.MouseLeft : key);
    }

    [LibraryImport("user32.dll", EntryPoint = "GetAsyncKeyState")]
    private static partial short State(int button);

    [LibraryImport("user32.dll", EntryPoint = "GetSystemMetrics")]
    private static partial int Setting(int which);
}
