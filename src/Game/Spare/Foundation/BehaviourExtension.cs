namespace Ferrowind;

public static partial class BehaviourExtension
{
    public static void CancelInvokeAction(this Component behaviour, RoutineHandle handle) => behaviour.World.Routines.Stop(handle);
}
