/*
 * Stops a scaling routine by the handle its caller kept.
 */
namespace Ferrowind;

public sealed partial class InGamePlayUi
{
    public void StopObjectScaling(RoutineHandle handle) => Routines.Stop(handle);
}
