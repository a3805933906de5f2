/*
 * Asks StaticState for the changeable static fields of the assembly that holds Constants, and
 * fails with their names if there are any.
 */
namespace Ferrowind.Tests;

/// What holds for all of the game's code.
public sealed class GameRules
{
    [Fact]
    public void Nothing_static_changes()
    {
        string changeable = string.Join(", ", StaticState.ChangeableFields(typeof(Constants).Assembly));
        Assert.True(changeable == "", $"All worlds of a process would share {changeable}. A table is an array, a FrozenDictionary or an IReadOnlyList, " +
            "and what changes lies in a WorldValue.");
    }
}
