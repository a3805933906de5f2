using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Hosting;

/// Compiles the program while the first pictures show. Else each method is compiled when it is first called, and hundreds are
/// at the first shot and the first fall.
internal sealed class CodeWarmUp
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// Lists of lists could go on for ever.
    const int Deepest = 8;

    /// Nothing calls them by their own names.
    static readonly string[] looping = ["GetEnumerator", "MoveNext", "get_Current", "Dispose"];

    readonly ConcurrentDictionary<MethodBase, bool> known = [];
    readonly Lazy<ConcurrentQueue<Type>> types = new(() => new(FindTypes()));

    public static Thread[] Start()
    {
        var warmUp = new CodeWarmUp();
        return [.. Enumerable.Range(0, SideThread.Most).Select(_ => SideThread.Start("Code", warmUp.Work))];
    }

    static IEnumerable<Type> FindTypes() => AppDomain.CurrentDomain.GetAssemblies()
        .Where(assembly => !assembly.IsDynamic && !CalledCode.IsOfRuntime(assembly))
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => !type.ContainsGenericParameters);

    void Work()
    {
        while (types.Value.TryDequeue(out var type))
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))) Compile(method);
    }

    void Compile(MethodBase method, int depth = 0)
    {
        if (method.ContainsGenericParameters || method.GetMethodBody() is not { } body || !known.TryAdd(method, true)) return;
        try
        {
            _ = method.MethodHandle.GetFunctionPointer(); // or virtual methods that nothing has asked for yet would be left out
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. CalledCode.TypesOf(method).Select(type => type.TypeHandle)]);
            if (depth == Deepest) return;
            foreach (var called in CalledCode.Of(method, body))
            {
                Compile(called, depth + 1);
                if (called.DeclaringType!.TypeInitializer is { } first) Compile(first, depth + 1);
                if (!called.IsConstructor) continue;
                foreach (var own in called.DeclaringType.GetMethods(Own))
                    if (own.IsVirtual && looping.Any(name => own.Name.EndsWith(name, StringComparison.Ordinal))) Compile(own, depth + 1);
            }
        }
        catch (Exception) { } // it is compiled when it is called, or nobody can call it here
    }
}
