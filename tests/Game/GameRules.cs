namespace Ferrowind.Tests;

/// What holds for all of the game's code.
public sealed class GameRules
{
    [Fact]
    public void Nothing_static_changes() => Assert.Empty(StaticState.ChangeableFields(typeof(Constants).Assembly));
}
