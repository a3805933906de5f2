using System.Collections.Concurrent;
using System.Reflection;

namespace Ferrowind.Engine;

/// What the engine knows about a class of components: a callback that it doesn't override is never called.
internal sealed class ComponentKind
{
    static readonly ConcurrentDictionary<Type, ComponentKind> Kinds = new();

    const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly ConstructorInvoker constructor;
    readonly int overridden;

    ComponentKind(Type type)
    {
        constructor = ConstructorInvoker.Create(type.GetConstructor(AnyInstance, [])
            ?? throw new MissingMethodException($"{type} needs a constructor without parameters"));
        RunsFirst = type.IsDefined(typeof(RunsFirstAttribute), inherit: true);
        foreach (var callback in Enum.GetValues<Callback>())
            if (type.GetMethod("On" + callback, AnyInstance, [])!.DeclaringType != typeof(Component))
                overridden |= 1 << (int)callback;
        HasSteps = Has(Callback.Start) || Has(Callback.PhysicsStep) || Has(Callback.Frame) || Has(Callback.LateFrame);
    }

    public bool RunsFirst { get; }
    /// Whether it wants to start or to get any step of a frame.
    public bool HasSteps { get; }

    public static ComponentKind Of(Type type) => Kinds.GetOrAdd(type, static t => new ComponentKind(t));

    public Component Make() => (Component)constructor.Invoke();
    public bool Has(Callback callback) => (overridden & 1 << (int)callback) != 0;
}
