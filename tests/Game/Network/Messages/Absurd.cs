using Message = Ferrowind.Engine.Network.Message;

namespace Ferrowind.Tests;

/// Values that fit a message, though no honest player says them.
static class Absurd
{
    static readonly object[] values =
    [
        0, 1, 45, -1, int.MaxValue, int.MinValue, Stranger.Id, (byte)0, (byte)29, (byte)255, true, false, 0f, -10_000f, 10_000f, Vector3.Zero,
        new Vector3(-10_000, 10_000, 0), Vector3.UnitY,
        Quaternion.Identity, Colour.White, "", "PlaceBomb", "Shield", "9,99999999999", "-1,-1", "0,1,2,3", "<b>", new string('x', 3000),
    ];

    public static object?[] For(Message message, RandomSource random) => [.. message.Types.Select(type =>
    {
        var fitting = Array.FindAll(values, type.IsInstanceOfType);
        return fitting[random.Range(0, fitting.Length)];
    })];
}
