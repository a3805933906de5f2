namespace Ferrowind.Engine;

internal static class WorldSlots
{
    static int last = -1;

    public static int Take() => Interlocked.Increment(ref last);
}
