/*
 * Picks a copying method by the runtime class of an object and caches it as a delegate, so that
 * reflection is needed only when a class is first met. TreeCopy.Reference comes here for what has
 * no twin yet, and the methods go back to TreeCopy for what lies inside. Fields, Array, Map and
 * Set note their twin before they go into its contents, so a cycle ends at the noted twin instead
 * of running on for ever.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Copying;

/// Copies what a reference leads to, in the way that suits its class.
internal static class ReferenceCopier
{
    internal delegate object Copy(object original, TreeCopy copy);

    static readonly ConcurrentDictionary<Type, Copy> Known = new();

    public static Copy Of(Type type) => Known.GetOrAdd(type, static t =>
    {
        // A boxed struct is judged by its fields, not by its namespace: KeyValuePair<string,
        // Component> would count as shared, but its component may have a twin, so it goes on to
        // Fields.
        if (t.IsValueType ? CopyRules.IsSame(t) : CopyRules.IsShared(t)) return static (original, _) => original;
        if (typeof(Delegate).IsAssignableFrom(t)) return static (original, copy) => copy.Bind((Delegate)original);
        if (t.IsArray) return Made(nameof(Array), t.GetElementType()!);
        if (!t.IsGenericType) return Fields;
        var definition = t.GetGenericTypeDefinition();
        return definition == typeof(Dictionary<,>) ? Made(nameof(Map), t.GetGenericArguments())
            : definition == typeof(HashSet<>) ? Made(nameof(Set), t.GetGenericArguments())
            : Fields;
    });

    static Copy Made(string method, params Type[] types) =>
        typeof(ReferenceCopier).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(types).CreateDelegate<Copy>();

    static object Fields(object original, TreeCopy copy)
    {
        // No constructor runs, so a field that Fill leaves out stays null or zero. A List comes
        // this way too, its inner array included.
        object twin = RuntimeHelpers.GetUninitializedObject(original.GetType());
        copy.Fill(original, twin);
        return twin;
    }

    static Array Array<T>(object original, TreeCopy copy)
    {
        // Clone keeps the rank and bounds; its elements are still the original's, which is enough
        // if they need no twins.
        var twin = (Array)((Array)original).Clone();
        copy.Note(original, twin);
        if (CopyRules.IsSame(typeof(T))) return twin;
        // One run through all elements, whatever the number of dimensions.
        foreach (ref var element in MemoryMarshal.CreateSpan(ref Unsafe.As<byte, T>(ref MemoryMarshal.GetArrayDataReference(twin)), twin.Length))
            element = TreeCopy.Value(element, copy);
        return twin;
    }

    // Maps and sets are filled anew: their keys' twins have other hash codes.
    static Dictionary<TKey, TValue> Map<TKey, TValue>(object original, TreeCopy copy) where TKey : notnull
    {
        var map = (Dictionary<TKey, TValue>)original;
        var twin = new Dictionary<TKey, TValue>(map.Count, map.Comparer);
        copy.Note(original, twin);
        foreach (var (key, value) in map) twin[TreeCopy.Value(key, copy)] = TreeCopy.Value(value, copy);
        return twin;
    }

    static HashSet<T> Set<T>(object original, TreeCopy copy)
    {
        var set = (HashSet<T>)original;
        var twin = new HashSet<T>(set.Count, set.Comparer);
        copy.Note(original, twin);
        foreach (var element in set) twin.Add(TreeCopy.Value(element, copy));
        return twin;
    }
}
