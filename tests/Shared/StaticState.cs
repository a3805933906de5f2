using System.Collections.Immutable;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ferrowind.Tests;

/// Finds static fields that could change: they would be shared by all worlds of a process and survive each of them.
static class StaticState
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// Constants, read-only tables and WorldValues are fine. Arrays count as tables; lists and maps only behind a read-only interface.
    public static IEnumerable<string> ChangeableFields(Assembly assembly) =>
        from type in assembly.GetTypes()
        where !type.Name.StartsWith('<') && !type.IsDefined(typeof(CompilerGeneratedAttribute))
        from field in type.GetFields(Declared | BindingFlags.Static)
        where !field.IsLiteral && !(field.IsInitOnly && IsFixed(field.FieldType, [])) && !field.Name.StartsWith("<>", StringComparison.Ordinal)
        select $"{type.FullName}.{field.Name}";

    static bool IsFixed(Type type, HashSet<Type> seen)
    {
        if (!seen.Add(type)) return true; // on the way to itself
        if (type.IsPrimitive || type.IsEnum || type.IsInterface && type.Name.StartsWith("IReadOnly", StringComparison.Ordinal)) return true;
        if (type.IsArray) return IsFixed(type.GetElementType()!, seen);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(WorldValue<>)) return true;
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true) return IsFixedInFramework(type);
        return type.IsValueType || Fields(type).All(f => f.IsInitOnly && IsFixed(f.FieldType, seen));
    }

    static bool IsFixedInFramework(Type type) =>
        type.IsValueType || type == typeof(string) || type == typeof(Type) || typeof(Delegate).IsAssignableFrom(type)
        || type.Namespace == typeof(ImmutableArray).Namespace
        || type.Namespace is "System.Collections.Frozen" or "System.Text.RegularExpressions" or "System.Text.Json" or "System.Text" or "System.Globalization";

    static IEnumerable<FieldInfo> Fields(Type? type)
    {
        for (; type != null && type != typeof(object); type = type.BaseType)
            foreach (var field in type.GetFields(Declared | BindingFlags.Instance)) yield return field;
    }
}
