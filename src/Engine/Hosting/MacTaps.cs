using System.Runtime.InteropServices;
using Ferrowind.Engine.Input;

namespace Ferrowind.Engine.Hosting;

/// The Mac counts the presses of each button.
internal sealed partial class MacTaps : MouseTaps
{
    const int ThisSession = 0;

    static readonly (uint Event, Key Key)[] buttons = [(1, Key.MouseLeft), (3, Key.MouseRight), (25, Key.MouseMiddle)];

    readonly uint[] counts = [.. buttons.Select(button => Count(ThisSession, button.Event))];

    public override void AddTo(List<Key> tapped)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            uint count = Count(ThisSession, buttons[i].Event);
            if (count != counts[i]) tapped.Add(buttons[i].Key);
            counts[i] = count;
        }
    }

    [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint Count(int source, uint kind);
}
