namespace Ferrowind.Tests;

public sealed class TeamTests
{
    [Fact]
    public void Eight_players_make_two_even_teams_that_hurt_only_each_other()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var (one, two) = (TeamManager.Instance!.teamOne, TeamManager.Instance.teamTwo);
            Assert.Equal((4, 4), (one.NoOfPlayers, two.NoOfPlayers));
            var me = MatchRun.Me;
            var mine = me.playerId.TeamId == one.TeamId ? one : two;
            foreach (var other in MatchRun.Manager.playerList.Values.Where(player => player != me))
            {
                bool isFriend = mine.PlayerList.Contains(other);
                Assert.Equal(isFriend, other.isTeamMate);
                Assert.Equal(!isFriend, me.playerAbilityParameters.CanFire(me, other));
                Assert.Equal(isFriend, TeamManager.Instance.ShuPlayerLocalPlayerNiRoomMaChe(other));
            }
        });
    }

    [Theory]
    [InlineData(3, 3, 1)] // a tie goes to team one
    [InlineData(2, 5, 2)]
    [InlineData(5, 2, 1)]
    public void The_team_with_more_kills_wins(int scoreOfOne, int scoreOfTwo, int winner)
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var teams = TeamManager.Instance!;
            teams.teamOne.PlayerList[0].playerMissionProgress.NoOfKills = scoreOfOne;
            teams.teamTwo.PlayerList[1].playerMissionProgress.NoOfKills = scoreOfTwo;
            Assert.Equal(winner, teams.JiteliTeamNuIdApo());
            Assert.Equal(3 - winner, teams.HareliTeamNuIdApo());
            Assert.Equal(MatchRun.Me.playerId.TeamId == winner, teams.ShuMariTeamJitiGai());
        });
    }

    /// The score comes first, and then each member's part of it.
    [Fact]
    public void Who_comes_late_counts_no_kill_twice()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var team = TeamManager.Instance!.teamOne;
            var (first, second) = (team.PlayerList[0].playerMissionProgress, team.PlayerList[1].playerMissionProgress);
            team.HearCards(16);
            (first.NoOfKills, second.NoOfKills) = (8, 7);
            Assert.Equal(16, team.TeamCards); // one of them has left
            second.NoOfKills++;
            Assert.Equal(17, team.TeamCards);
        });
    }

    /// One of his side, one of the others and he himself stand around it.
    [Theory]
    [InlineData("frag")]
    [InlineData("sound wave")]
    [InlineData("rocket")]
    [InlineData("remote bomb")]
    [InlineData("barrel")]
    [InlineData("frag beside a barrel")]
    [InlineData("gas")]
    public void What_a_player_lets_burst_spares_only_his_mates(string what)
    {
        const int Kit = 46, Rocket = 37, Deadly = 5000;
        using var match = Play.Match(mode: GameMode.TeamdeathMatch, minutes: 5).InPeace().Begin();
        match.Run(1);
        var (me, mate, enemy) = match.Ask(() => (MatchRun.Me, Bot(isMate: true), Bot(isMate: false)));
        match.Do(() =>
        {
            Plateau.Build();
            foreach (var (player, x) in new[] { (me, -2f), (mate, 0), (enemy, 2) })
            {
                player.OnFreezeTimePassed();
                player.Transform.Position = Plateau.At(x, 2);
            }
            var place = Plateau.At(0, 0);
            var barrel = ExplosionManager.Instance!.explosionItems[0];
            if (what.Contains("barrel")) barrel.Transform.Position = place + Vector3.UnitY;
            switch (what)
            {
                case "frag": Throw(Explosives.Frag, Deadly); break;
                case "sound wave": Throw(Explosives.Soundwave, Deadly); break;
                case "frag beside a barrel": Throw(Explosives.Frag, damage: 200); break;
                case "rocket": Rockets.Launch(Rockets.Rocket, me, Rocket, Deadly, place + 4 * Vector3.UnitY, Orientation.FromAngles(new(90, 0, 0))); break;
                case "gas": Rockets.Launch("thrown/gasbomb", me, Rocket, damage: 0, place + 4 * Vector3.UnitY, Orientation.FromAngles(new(90, 0, 0))); break;
                case "barrel": barrel.TakeDamage(new(Deadly, me.playerId.Id)); break;
                default:
                    me.Object.Get<RemoteBombs>()!.Place(me.weaponManager.weaponsThirdPerson[Kit], place);
                    me.Object.Get<RemoteBombs>()!.Detonate();
                    break;
            }

            void Throw(int weapon, float damage)
            {
                var thrown = match.World.Pools[Constants.BulletPoolName].Spawn(Explosives.Template(weapon), place, Quaternion.Identity).Get<grenade>()!;
                thrown.BelongTo(me, weapon, damage);
                thrown.explode();
            }
        });
        match.Run(what == "gas" ? 4 : 1.5f);
        Assert.Equal((false, 100f, false), (me.IsAlive(), mate.playerHealth.Health, enemy.IsAlive()));
        Assert.Equal((1, 1), match.Ask(() => (me.playerMissionProgress.NoOfKills, TeamManager.Instance!.GetTeam(me.playerId.TeamId)!.TeamCards)));

        static PlayerManager Bot(bool isMate) => MatchRun.Manager.playerList.Values.First(player => player.IsAI && player.isTeamMate == isMate);
    }
}
