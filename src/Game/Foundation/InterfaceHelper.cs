using System.Collections.Frozen;
using System.Reflection;

namespace Ferrowind;

/// Finds the components of an object that implement an interface of the game.
public static class InterfaceHelper
{
    /// What is called so serves the makers of the game, and nobody looks for it in a match.
    static readonly string[] leftOut = ["serializ", "json", "log.", "logging", "test", "editor", "debug"];

    static readonly FrozenDictionary<Type, Type[]> _interfaceToComponentMapping = InitInterfaceToComponentMapping();

    /// None when no component class of the game implements the interface, or its name leaves it out.
    public static List<T>? GetInterfaceComponents<T>(Component component, bool firstOnly = false) where T : class
    {
        if (!_interfaceToComponentMapping.TryGetValue(typeof(T), out var classes))
        {
            DebugHelper.LogError($"No descendants found for type {typeof(T).FullName}");
            return null;
        }
        var found = new List<T>();
        foreach (var type in classes)
            foreach (var candidate in component.Object.GetAll(type))
            {
                if (!found.Contains((T)(object)candidate)) found.Add((T)(object)candidate);
                if (firstOnly) break;
            }
        return found;
    }

    static FrozenDictionary<Type, Type[]> InitInterfaceToComponentMapping()
    {
        var game = Assembly.GetExecutingAssembly();
        var types = AppDomain.CurrentDomain.GetAssemblies().Where(a => a == game || BuildsOn(a, game)).SelectMany(a => a.GetTypes()).ToArray();
        var components = types.Where(t => typeof(Component).IsAssignableFrom(t)).ToArray();
        return types.Where(t => t.IsInterface && !leftOut.Any(t.FullName!.ToLowerInvariant().Contains))
            .Select(t => (Interface: t, Classes: components.Where(t.IsAssignableFrom).ToArray()))
            .Where(row => row.Classes.Length > 0)
            .ToFrozenDictionary(row => row.Interface, row => row.Classes);
    }

    static bool BuildsOn(Assembly other, Assembly game) => other.GetReferencedAssemblies().Any(name => name.Name == game.GetName().Name);
}
