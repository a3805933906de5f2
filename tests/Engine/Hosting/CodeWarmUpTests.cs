/*
 * Checks that CodeWarmUp.Start compiles this class's methods ahead of their first call. The test
 * waits for its threads, counts the methods compiled on its own thread, calls three kinds of
 * method and expects the count unchanged.
 */
using System.Runtime;
using System.Runtime.CompilerServices;
using Ferrowind.Engine.Hosting;

namespace Ferrowind.Tests.Hosting;

public sealed class CodeWarmUpTests
{
    interface IShape { float Size { get; } }

    readonly record struct Square(float Side) : IShape
    {
        public float Size => Side * Side;
    }

    sealed class Circle : IShape
    {
        public float Size => 3;
    }

    [Fact]
    public void What_was_compiled_at_the_start_holds_nothing_up_at_its_first_call()
    {
        foreach (var thread in CodeWarmUp.Start()) thread.Join();
        long before = JitInfo.GetCompiledMethodCount(currentThread: true);
        float sum = Twice(3) + SizeOf(new Circle()) + LastOf(3, 2);
        long after = JitInfo.GetCompiledMethodCount(currentThread: true);
        // 6 from Twice, 3 from the circle and 9 from LastOf, which reverses 3 and 2, drops the 2
        // and squares the 3.
        Assert.Equal((18, before), (sum, after));
    }

    /// <summary>
    /// Inlined into the test, it would have no first call of its own to measure.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static int Twice(int number) => number * 2;

    [MethodImpl(MethodImplOptions.NoInlining)]
    static float SizeOf(IShape shape) => shape.Size;

    /// Lists are compiled anew for each kind of value.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static float LastOf(float one, float other)
    {
        var squares = new List<Square> { new(one), new(other) };
        squares.Reverse();
        squares.RemoveAt(0);
        return squares[0].Size;
    }
}
