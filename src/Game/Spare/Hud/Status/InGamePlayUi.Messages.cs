/*
 * Stops a blinking text by the handle its caller kept.
 */
namespace Ferrowind;

public sealed partial class InGamePlayUi
{
    public void StopBlinkText(RoutineHandle handle) => Routines.Stop(handle);
}
