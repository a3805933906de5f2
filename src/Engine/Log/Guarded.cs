namespace Ferrowind.Engine;

/// Calls the game's code so that an exception ends only that one call: it is logged, and the frame goes on.
static class Guarded
{
    public static void Raise(this Log log, Action? receivers, EngineObject? about = null)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
        {
            try
            {
                receiver();
            }
            catch (Exception e)
            {
                log.Exception(e, about, thrownIn: receiver);
            }
        }
    }

    public static void Raise<T>(this Log log, Action<T>? receivers, T argument, EngineObject? about = null)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
        {
            try
            {
                receiver(argument);
            }
            catch (Exception e)
            {
                log.Exception(e, about, thrownIn: receiver);
            }
        }
    }
}
