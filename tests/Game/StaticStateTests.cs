using System.Reflection;

namespace Ferrowind.Tests;

public sealed class StaticStateTests
{
    [Fact]
    public void The_game_keeps_its_state_in_worlds() => Assert.Empty(StaticState.ChangeableFields(Assembly.Load("Ferrowind.Game")));
}
