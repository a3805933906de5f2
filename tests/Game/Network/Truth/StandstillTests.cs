namespace Ferrowind.Tests;

/// A computer that stood still hears at once what the others have said over seconds, before it is ready for it.
public sealed class StandstillTests
{
    const float UntilAllPlay = 40, UntilAllMayShoot = 10, UntilAllHaveHeard = 2, UntilAllAreBack = 10;

    static GameManager Match => GameManager.Instance!;
    static PlayerManager Me => Match.LocalPlayer!;

    [Theory]
    [InlineData(GameMode.DeathMatch, 7)]
    [InlineData(GameMode.TeamdeathMatch, 15)]
    public void Online_he_sees_the_others_as_they_are(GameMode mode, float seconds)
    {
        using var all = Play.Online(3);
        foreach (var game in all.Games)
        {
            SeveralGames.Do(game, () => DataManager.Instance.aiAllowedInOnline = false);
            OnlinePlayers.Play(game, mode);
        }
        StandStill(all, all.Games[2], seconds);
    }

    [Theory, InlineData(7), InlineData(15)]
    public void On_a_local_network_he_can_be_hurt_like_everybody(float seconds)
    {
        using var all = new Together(3, minutes: 2);
        all.Meet().Run(1);
        SeveralGames.Do(all.Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        StandStill(all, all.Games[2], seconds);
    }

    /// As the arena appears before him. Meanwhile the others crouch.
    static void StandStill(SeveralGames all, World slow, float seconds)
    {
        all.RunUntil(() => slow.Ask(() => GameManager.Instance is { LocalPlayer: null }), UntilAllPlay);
        all.Deafen(slow, seconds);
        foreach (var game in all.Games.Where(OnlinePlayers.CanAct)) SeveralGames.Do(game, () => Me.fpsController!.crouchcheck());
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        all.Run(UntilAllMayShoot);
        Agree();

        int victim = Company.Own(slow);
        all.Shoot(victim, Company.Rivals(slow)[0]);
        all.Run(UntilAllHaveHeard);
        Assert.All(all.Ask(() => Match.GetPlayerOfId(victim)!.IsAlive()), Assert.False);
        all.Run(UntilAllAreBack);
        Agree();

        void Agree()
        {
            string[] views = all.Ask(() => string.Join('\n', Match.playerList.Values.Select(Describe).Order()));
            Assert.All(views, view => Assert.Equal(views[0], view));
            Assert.DoesNotContain("hidden", views[0]);
        }
    }

    static string Describe(PlayerManager player)
    {
        var (weapons, deeds) = (player.weaponManager, player.playerMissionProgress);
        var body = player.playerViewManager.thirdPersonAnimationController!;
        string clothes = string.Join('+', player.playerConfig.bodyItems.Select(part => part.itemId));
        return $"{player.playerId.PlayerName} {deeds.NoOfKills}/{deeds.NoOfDeaths} team {player.playerId.TeamId} weapon {weapons.currentWeaponId} in {clothes} "
            + $"{(player.IsAlive() ? "alive" : "dead")} {(player.isPlayerHidden ? "hidden" : "there")} {(body.IsCrouching ? "low" : "upright")}";
    }
}
