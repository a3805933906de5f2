using System.Reflection;
using System.Reflection.Emit;

namespace Ferrowind.Engine.Hosting;

/// Finds the lists, sorts and the like that a method uses with the program's own values: they are compiled anew for each kind of value,
/// and nothing names them all.
internal static class CalledCode
{
    const int LongCode = 0xFE, KindBits = 24, PlainMethod = 6;

    static readonly Dictionary<int, OpCode> codes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    public static bool IsOfRuntime(Assembly assembly) => assembly.FullName!.StartsWith("System.", StringComparison.Ordinal);

    /// What stands for its type parameters.
    public static IEnumerable<Type> TypesOf(MethodBase method) =>
        TypesOf(method.DeclaringType!).Concat(method.IsGenericMethod ? method.GetGenericArguments() : []);

    public static IEnumerable<MethodBase> Of(MethodBase method, MethodBody body)
    {
        byte[] code = body.GetILAsByteArray() ?? [];
        Type[] outer = TypesOf(method.DeclaringType!), own = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < code.Length;)
        {
            var step = codes[code[at] == LongCode ? LongCode << 8 | code[at + 1] : code[at]];
            at += step.Size;
            if (step.OperandType == OperandType.InlineMethod && BitConverter.ToInt32(code, at) is var called && called >> KindBits != PlainMethod
                && method.Module.ResolveMethod(called, outer, own) is { } found && IsMadeAnew(found)) yield return found;
            at += Length(step.OperandType, code, at);
        }
    }

    static Type[] TypesOf(Type type) => type.IsGenericType ? type.GetGenericArguments() : [];

    /// The runtime has its lists and sorts ready for all that isn't a value.
    static bool IsMadeAnew(MethodBase method) =>
        IsOwn(method.DeclaringType!) ? TypesOf(method).Any() : TypesOf(method).Any(type => type.IsValueType && IsOwn(type));

    static bool IsOwn(Type type) => !IsOfRuntime(type.Assembly) || TypesOf(type).Any(IsOwn);

    static int Length(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };
}
