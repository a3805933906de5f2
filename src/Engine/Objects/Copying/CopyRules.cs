using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace Ferrowind.Engine.Copying;

/// What a copy shares with its original, and what it gets anew.
internal static class CopyRules
{
    static readonly ConcurrentDictionary<Type, bool> Same = new();

    /// Things under way belong to the one who began them: the twin starts with what a new component has.
    public static bool IsOwn(Type type) => type == typeof(RoutineHandle) || type == typeof(Tween);

    /// Whether assigning the value is all there is to do.
    public static bool IsSame(Type type) => Same.GetOrAdd(type, static t =>
        t.IsPrimitive || t.IsEnum || t.IsPointer || (t.IsValueType ? !IsOwn(t) && FieldsAreSame(t) : t.IsSealed && IsShared(t)));

    /// Services and assets of the engine and the framework's own objects are the same for all; containers are not.
    public static bool IsShared(Type type)
    {
        if (type.IsArray || IsLambda(type) || typeof(Delegate).IsAssignableFrom(type) || typeof(EngineObject).IsAssignableFrom(type)) return false;
        for (var t = type; t != null; t = t.BaseType)
            if (t.Assembly == typeof(World).Assembly) return true;
        return type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true && !IsContainer(type);
    }

    /// The variables of lambdas live in classes that the compiler makes.
    public static bool IsLambda(Type type) => type.Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);

    static bool IsContainer(Type type) =>
        type == typeof(StringBuilder) || type.Name.StartsWith("Tuple`", StringComparison.Ordinal) ||
        type.Namespace!.StartsWith("System.Collections", StringComparison.Ordinal) && typeof(IEnumerable).IsAssignableFrom(type);

    static bool FieldsAreSame(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(f => IsSame(f.FieldType));
}
