using System.Runtime;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Hosting;

namespace Ferrowind.Tests.Hosting;

public sealed class CodeWarmUpTests
{
    [Fact]
    public void What_was_compiled_at_the_start_holds_nothing_up_at_its_first_call()
    {
        CodeWarmUp.Start().Join();
        long before = JitInfo.GetCompiledMethodCount(currentThread: true);
        int six = Twice(3);
        long after = JitInfo.GetCompiledMethodCount(currentThread: true);
        Assert.Equal((6, before), (six, after));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static int Twice(int number) => number * 2;
}
