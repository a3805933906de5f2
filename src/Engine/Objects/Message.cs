/*
 * Calls the one-parameter methods of a component that bear a given name, whatever their
 * visibility. Find searches the class once per name and caches the result, an empty one too; Send
 * then calls each method whose parameter accepts the argument. An exception is logged and the next
 * method still gets its turn, and the result is true even then.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Ferrowind.Engine;

/// Methods that are called by name.
internal static class Message
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<(Type, string), Receiver[]> Known = new();

    readonly record struct Receiver(Type Parameter, MethodInvoker Method);

    /// Most who are hit have no such method: only for those who have is the argument boxed.
    public static bool Send<T>(Component to, string name, T argument)
    {
        bool received = false;
        foreach (var receiver in Known.GetOrAdd((to.GetType(), name), static key => Find(key.Item1, key.Item2)))
        {
            // Asked anew each time, since the method before may have destroyed the component.
            // Nothing is converted: an int does not fit a float parameter.
            if (to.IsDestroyed || !Fits(argument, receiver.Parameter)) continue;
            received = true;
            var outer = World.Change(to.World);
            try { receiver.Method.Invoke(to, argument); }
            catch (Exception e) { to.World.Log.Exception(e, to); }
            finally { World.Change(outer); }
        }
        return received;
    }

    static bool Fits(object? argument, Type parameter) =>
        argument is null ? !parameter.IsValueType || Nullable.GetUnderlyingType(parameter) != null : parameter.IsInstanceOfType(argument);

    static Receiver[] Find(Type type, string name)
    {
        // Goes from the derived class up, so an override is found first and the base version with
        // the same base definition is dropped; otherwise one method would be called twice.
        // Overloads with different parameters all stay.
        var found = new List<MethodInfo>();
        for (var t = type; t != typeof(Component) && t != null; t = t.BaseType)
            foreach (var method in t.GetMethods(Own))
                if (method.Name == name && method.GetParameters().Length == 1 && !method.ContainsGenericParameters
                    && !found.Exists(m => m.GetBaseDefinition() == method.GetBaseDefinition()))
                    found.Add(method);
        return [.. found.Select(m => new Receiver(m.GetParameters()[0].ParameterType, MethodInvoker.Create(m)))];
    }
}
