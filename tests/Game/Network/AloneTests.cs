namespace Ferrowind.Tests;

public sealed class AloneTests
{
    /// Matches with others must not cost those who play alone anything.
    [Fact]
    public void Who_plays_alone_has_no_line_and_nobody_who_would_speak_over_it()
    {
        using var match = Play.Match().Begin();
        match.Do(() =>
        {
            var world = World.Current;
            Assert.Null(world.Scenes.First<NetworkBehaviour>());
            Assert.Equal((false, false, "Disconnected"), (world.Lan.ServerActive, world.Lan.ClientActive, world.Rooms.State));
        });
    }
}
