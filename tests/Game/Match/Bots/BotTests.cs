namespace Ferrowind.Tests;

/// Seven bots, left alone in an arena.
public sealed class BotTests
{
    [Fact]
    public void They_wait_for_the_match_and_then_roam_without_getting_stuck()
    {
        using var match = new BotMatch();
        match.Play(2.5f);
        Assert.All(match.Diaries, diary => Assert.InRange(diary.Walked, 0, 1));

        match.Begin();
        match.Play(40);
        Assert.Equal(7, match.Diaries.Count());
        Assert.All(match.Diaries, diary => Assert.True(diary.Walked > 60 && diary.Stuck < 5 && diary.Lowest > -1, match.Report()));
    }
}
