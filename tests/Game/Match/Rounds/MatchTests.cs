namespace Ferrowind.Tests;

public sealed class MatchTests
{
    [Fact]
    public void Seven_bots_and_the_player_meet_in_an_arena()
    {
        using var match = Play.Match().Begin();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], match.Ask(() => MatchRun.Manager.playerList.Values.Select(player => player.playerId.Id).ToArray()));
        Assert.Equal(8, match.Ask(() => MatchRun.Me.playerId.Id));
    }
}
