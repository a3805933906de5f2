namespace Ferrowind.Tests;

public sealed class KillTests
{
    [Fact]
    public void A_kill_counts_for_the_killer_and_shows_what_was_special_about_it()
    {
        using var match = Play.Match().Begin();
        match.Run(6);
        var (me, first, second) = match.Ask(() => (MatchRun.Me, MatchRun.Manager.GetPlayerOfId(1)!, MatchRun.Manager.GetPlayerOfId(2)!));
        Shoot(first, me);
        match.Do(() => Assert.False(me.IsAlive()));
        match.Do(me.RespawnPlayer);
        Shoot(me, first, DamageParameters.Head);
        Shoot(me, second);
        match.Do(() =>
        {
            Assert.Equal((2, 1, 1), (me.playerMissionProgress.NoOfKills, me.playerMissionProgress.NoOfDeaths, me.playerMissionProgress.NoOfHeadShots));
            Assert.Equal((2, 1), (DataManager.Instance.Gamedata.Kills, DataManager.Instance.Gamedata.HeadShots));
            Assert.Equal(1, first.playerMissionProgress.NoOfKills);
            var badges = me.gamePlayEventSync.PameliSiddhio();
            Assert.All(["Double Kill", "Head Shot", "Revenge"], badge => Assert.Contains(badge, badges));
        });

        void Shoot(PlayerManager shooter, PlayerManager victim, int part = 255) => match.Do(() =>
        {
            victim.damageHandler.EnableTakeDamage();
            victim.Damage(new() { damage = 5000, originalSource = shooter.Transform, sourceId = 0, detectedAccessoryNo = part });
        });
    }
}
