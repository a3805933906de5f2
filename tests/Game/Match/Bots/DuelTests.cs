namespace Ferrowind.Tests;

/// How a bot shoots at somebody who stands before it.
public sealed class DuelTests
{
    [Theory, InlineData(30), InlineData(60), InlineData(144)]
    public void Its_rifle_keeps_its_own_rate_at_any_frame_rate(int framesPerSecond)
    {
        using var duel = new Duel();
        duel.Do(() => MatchRun.Me.playerHealth.IncreaseHealthBy(900)); // he must outlive all shots
        var shots = new List<float>();
        for (int frame = 0; frame < 12 * framesPerSecond && shots.Count < 15; frame++)
            if (duel.Step(1f / framesPerSecond)) shots.Add((float)frame / framesPerSecond);
        Assert.Equal(15, shots.Count);
        Assert.InRange(shots[14] - shots[0], 1.5f, 2.1f);
    }

    [Fact]
    public void It_turns_round_before_it_shoots_and_hits()
    {
        using var duel = new Duel();
        duel.Do(() =>
        {
            duel.Shooter.Transform.LookAt(duel.Shooter.Transform.Position * 2 - MatchRun.Me.Transform.Position);
            duel.Bot.navigation.Enable();
        });
        int shots = 0;
        for (int frame = 0; frame < 300 && duel.Health > 0; frame++)
        {
            float off = duel.Off;
            if (!duel.Step()) continue;
            shots++;
            Assert.InRange(off, 0, 12);
        }
        Assert.True(shots > 5);
        Assert.True(duel.Health < 100);
    }

    [Fact]
    public void It_holds_its_fire_as_long_as_nobody_can_hurt_it()
    {
        using var duel = new Duel();
        duel.Do(duel.Shooter.damageHandler.DisableTakeDamage);
        for (int frame = 0; frame < 180; frame++) Assert.False(duel.Step() && frame > 0);
        duel.Do(duel.Shooter.damageHandler.EnableTakeDamage);
        int shots = 0;
        for (int frame = 0; frame < 120; frame++) shots += duel.Step() ? 1 : 0;
        Assert.True(shots > 5);
    }
}
