namespace Ferrowind.Tests;

public sealed class FeatTests
{
    [Fact]
    public void Feats_become_badges_in_a_fixed_order()
    {
        using var player = new Player();
        var feats = new SceneObject("Soldier").Add<GamePlayEventSync>();
        for (int streak = 1; streak <= 12; streak++)
            if (streak is 1 or 3 or 8 or 12) feats.EventKillSet(streak);
        feats.NoOfRevenge += 2;
        feats.noOfHeadShots++;
        feats.ReceiveGameEventCount("godLike", 1);
        feats.ReceiveGameEventCount("GodLike", 0);
        feats.ReceiveGameEventCount("Head Shot", 0);
        Assert.Equal(["GodLike", "Head Shot", "Rampage", "Revenge", "Triple Kill"], feats.PameliSiddhio());
        feats.ResetEventData();
        Assert.Empty(feats.PameliSiddhio());
    }

    /// The scoreboard adds them up.
    [Fact]
    public void Another_game_cannot_claim_more_feats_than_there_can_be()
    {
        using var player = new Player();
        var feats = new SceneObject("Soldier").Add<GamePlayEventSync>();
        feats.ReceiveGameEventCount("revenge", int.MaxValue);
        feats.ReceiveGameEventCount("survivor", -1);
        Assert.Equal((10_000, 0), (feats.NoOfRevenge, feats.NoOfSurvivor));
    }
}
