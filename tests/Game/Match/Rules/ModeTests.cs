namespace Ferrowind.Tests;

public sealed class ModeTests
{
    [Theory]
    [InlineData(GameMode.DeathMatch, 35, true, false, true)]
    [InlineData(GameMode.TeamdeathMatch, 35, true, false, false)]
    [InlineData(GameMode.HardcoreMode, 70, true, false, true)]
    [InlineData(GameMode.SurvivalMatch, 35, false, true, true)]
    [InlineData(GameMode.None, 35, false, true, true)]
    public void Each_mode_has_its_rules(GameMode mode, float damage, bool respawns, bool gateOpens, bool firesAtOwnTeam)
    {
        using var match = Play.Match(mode: mode);
        match.Run(0.1f);
        match.Do(() =>
        {
            var rules = GameModeManager.Instance!;
            Assert.Equal((damage, respawns, gateOpens), (rules.GetApplicableDamage(35), rules.IsRespawnable(), rules.CanPlayerOpenGate()));
            Assert.Equal((firesAtOwnTeam, true, firesAtOwnTeam), (rules.CanFire(1, 1), rules.CanFire(1, 2), rules.CanFire(0, 2)));
        });
    }

    [Theory]
    [InlineData("TeamdeathMatch", GameMode.TeamdeathMatch)]
    [InlineData("teamdeathmatch", GameMode.None)]
    [InlineData("3", GameMode.None)]
    public void A_mode_is_known_by_its_exact_name(string name, GameMode mode) => Assert.Equal(mode, GameModeManager.GetGameModeBy(name));

    [Fact]
    public void A_new_round_time_counts_from_the_next_round_on()
    {
        using var match = Play.Match();
        match.Run(0.1f);
        match.Do(() =>
        {
            float seconds = 0;
            GameModeManager.Instance!.AssignMethods((time, _) => seconds = time, (_, _) => { });
            StartData.Instance.gameStartData.RoundTime = 7;
            GameModeManager.Instance.StartRoundTimer();
            Assert.Equal(420, seconds);
            GameModeManager.Instance.StartRoundTimer(42);
            Assert.Equal(42, seconds);
        });
    }
}
