namespace Ferrowind.Engine;

public static class LiveExtension
{
    /// The object itself, or null once it has been destroyed; for ?., ?? and everything held through an interface.
    public static T? Live<T>(this T? o) where T : class => o is EngineObject { IsDestroyed: true } ? null : o;
}
