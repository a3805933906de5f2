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

    /// Its aim must not swing to and fro on a slow computer, least of all when some pictures take longer than others.
    [Fact]
    public void It_hits_as_often_in_frames_of_uneven_length()
    {
        int usual = Hits([1f / 60]), uneven = Hits([0.1f, 0.02f, 0.02f]);
        Assert.True(uneven > usual * 0.85f, $"{uneven} hits instead of {usual}");

        static int Hits(float[] frames)
        {
            using var duel = new Duel();
            duel.Do(() => MatchRun.Me.playerHealth.IncreaseHealthBy(90000));
            int hits = 0;
            float passed = 0;
            for (int frame = 0; passed < 15; passed += frames[frame++ % frames.Length])
            {
                duel.Do(() => duel.Shooter.weaponManager.currentWeapon!.CurrentAmmo = 20); // it never has to load
                float before = duel.Health;
                duel.Step(frames[frame % frames.Length]);
                if (duel.Health < before) hits++;
            }
            return hits;
        }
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
