using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Hosting;

/// Compiles the program on a thread of its own while the first pictures show. Else each method is compiled when it is first called,
/// and hundreds are at the first shot.
internal static class CodeWarmUp
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    public static Thread Start()
    {
        var thread = new Thread(CompileAll) { IsBackground = true, Priority = ThreadPriority.BelowNormal };
        thread.Start();
        return thread;
    }

    /// What came with the runtime is compiled already.
    static void CompileAll()
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!assembly.IsDynamic && !assembly.FullName!.StartsWith("System.", StringComparison.Ordinal))
                foreach (var type in assembly.GetTypes())
                    if (!type.ContainsGenericParameters) Compile(type);
    }

    static void Compile(Type type)
    {
        foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
        {
            if (method.ContainsGenericParameters || method.GetMethodBody() == null) continue;
            try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
            catch (PlatformNotSupportedException) { } // nor will anybody call it here
        }
    }
}
