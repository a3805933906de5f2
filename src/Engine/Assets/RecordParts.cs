using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Copying;

namespace Ferrowind.Engine.Assets;

/// Knows every part of the records that were loaded: however deep a table lies in one, copies of objects share it.
internal sealed class RecordParts
{
    readonly ConditionalWeakTable<object, object?> parts = [];

    public bool Contains(object thing) => parts.TryGetValue(thing, out _);

    public void Add(object? thing)
    {
        if (thing is null || CopyRules.IsSame(thing.GetType()) || CopyRules.IsShared(thing.GetType()) || thing is EngineObject or Delegate) return;
        if (!thing.GetType().IsValueType && !parts.TryAdd(thing, null)) return;
        if (thing is IEnumerable things)
        {
            foreach (object? part in things) Add(part);
            return;
        }
        for (var type = thing.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                Add(field.GetValue(thing));
    }
}
