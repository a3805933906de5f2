using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Ferrowind.Engine.Copying;

/// Copies the fields of one class or struct, private and inherited ones included, as fast as hand-written code.
internal sealed class FieldCopier
{
    internal delegate void Copy(object original, object twin, TreeCopy copy);

    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly MethodInfo CopyValue = typeof(TreeCopy).GetMethod(nameof(TreeCopy.Value))!;
    static readonly ConcurrentDictionary<Type, FieldCopier> Known = new();

    /// All fields but delegates.
    public readonly Copy Values;

    /// Delegates follow when everything that they may call has its twin.
    public readonly Copy? Delegates;

    /// The same without the subscribers of events.
    public readonly Copy? DelegatesButEvents;

    FieldCopier(Type type)
    {
        var fields = FieldsOf(type)
            .Where(f => !f.IsDefined(typeof(NotCopiedAttribute)) && !CopyRules.IsOwn(f.FieldType)).ToLookup(f => IsDelegate(f) && !type.IsValueType);
        Values = Compile(type, fields[false]) ?? (static (_, _, _) => { });
        Delegates = Compile(type, fields[true]);
        DelegatesButEvents = Compile(type, fields[true].Where(f => f.DeclaringType!.GetEvent(f.Name, OwnFields) == null));
    }

    public static FieldCopier Of(Type type) => Known.GetOrAdd(type, static t => new FieldCopier(t));

    /// What the engine itself keeps about a component is not the component's to copy.
    static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type != null && type != typeof(Component) && type != typeof(object); type = type.BaseType)
            foreach (var field in type.GetFields(OwnFields)) yield return field;
    }

    static bool IsDelegate(FieldInfo field) => typeof(Delegate).IsAssignableFrom(field.FieldType);

    static Copy? Compile(Type type, IEnumerable<FieldInfo> fields)
    {
        var method = new DynamicMethod($"Copy {type.Name}", null, [typeof(object), typeof(object), typeof(TreeCopy)], typeof(FieldCopier).Module,
            skipVisibility: true);
        var code = method.GetILGenerator();
        var open = type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass;
        bool any = false;
        foreach (var field in fields) // twin.field = TreeCopy.Value(original.field, copy)
        {
            any = true;
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(open, type);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(open, type);
            code.Emit(OpCodes.Ldfld, field);
            if (!CopyRules.IsSame(field.FieldType))
            {
                code.Emit(OpCodes.Ldarg_2);
                code.Emit(OpCodes.Call, CopyValue.MakeGenericMethod(field.FieldType));
            }
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return any ? method.CreateDelegate<Copy>() : null;
    }
}
