namespace Ferrowind.Tests;

public sealed class KillTests
{
    const int Pistol = 22, Barrel = 500;

    [Fact]
    public void The_victim_of_a_barrel_counts_for_the_gun_in_hand()
    {
        using var match = Play.Armed();
        match.Do(() => MatchRun.Me.weaponManager.OnWeaponRequested(Pistol));
        match.Run(1);
        match.Do(() =>
        {
            var (victim, profile, told) = (MatchRun.Manager.GetPlayerOfId(1)!, DataManager.Instance.Gamedata, 0);
            victim.onePlayerDied += (_, _, weapon, _) => told = weapon;
            victim.damageHandler.EnableTakeDamage();
            victim.Damage(new()
                { damage = 5000, originalSource = MatchRun.Me.Transform, sourceId = Barrel, damageType = DamageParameters.DamageType.explosion });
            Assert.Equal((Barrel, 1, 0), (told, profile.GetKillCount(Pistol), profile.GetKillCount(Barrel)));
        });
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Table_and_profile_count_the_same_deaths(bool isOwnDoing, int deaths)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(6);
        match.Do(() =>
        {
            var (me, other) = (MatchRun.Me, MatchRun.Manager.GetPlayerOfId(1)!);
            me.Damage(new() { damage = 9000, originalSource = (isOwnDoing ? me : other).Transform }, dontCheckCanfire: true);
            Assert.Equal((false, deaths, deaths), (me.IsAlive(), me.playerMissionProgress.NoOfDeaths, DataManager.Instance.Gamedata.Deaths));
        });
    }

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
