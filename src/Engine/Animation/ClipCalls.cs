using System.Collections.Concurrent;
using System.Reflection;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// The methods that clips call by name.
internal static class ClipCalls
{
    const BindingFlags Methods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> known = new();

    /// Adds the calls that lie between two times, which count whole runs of the clip; what stands at the very beginning comes with the first step.
    public static void Collect(Clip clip, double from, double to, List<ClipEvent> due)
    {
        if (clip.Events.Count == 0) return;
        if (!clip.Loops) to = Math.Min(to, 1);
        for (double run = Math.Floor(from); run <= to; run++)
        {
            foreach (var call in clip.Events)
            {
                double time = run + Math.Min(1, call.Time / clip.Length);
                if ((time > from || time == 0 && from == 0) && time <= to) due.Add(call);
            }
        }
    }

    /// Calls it on the object, or on the nearest one above it that has such a method.
    public static void Make(ClipEvent call, SceneObject from)
    {
        for (var t = from.Transform; t is not null; t = t.Parent)
        {
            bool received = false;
            foreach (var component in t.Object.Components) received |= Make(call, component);
            if (received) return;
        }
    }

    static bool Make(ClipEvent call, Component on)
    {
        if (known.GetOrAdd((on.GetType(), call.Method), static key => Find(key.Item1, key.Item2)) is not { } method) return false;
        try
        {
            object?[] arguments = [.. method.GetParameters().Select(parameter => Convert.ChangeType(call.Number ?? 0, parameter.ParameterType))];
            method.Invoke(on, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        catch (Exception e)
        {
            on.World.Log.Exception(e, on);
        }
        return true;
    }

    static MethodInfo? Find(Type type, string name)
    {
        for (var t = type; t != typeof(Component) && t != null; t = t.BaseType)
        {
            foreach (var method in t.GetMethods(Methods | BindingFlags.DeclaredOnly))
            {
                if (method.Name == name && method.GetParameters() is [] or [{ ParameterType.IsPrimitive: true }]) return method;
            }
        }
        return null;
    }
}
