using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

public sealed class LanMatchTests
{
    const float UntilAllMayShoot = 7, UntilAllHaveHeard = 1.5f, UntilAllAreReminded = 4.5f, UntilHitIsKnown = 0.9f, UntilAllStandStill = 3;
    const float Distance = 2.5f, RadiansInAFrame = 0.02f, NearEnough = 0.5f;

    static GameManager Match => GameManager.Instance!;
    static PlayerManager Me => Match.LocalPlayer!;

    [Theory, Long]
    [InlineData(0, 0, 0)]
    [InlineData(0.05f, 0.1f, 0.1f)]
    public void A_match_is_the_same_in_all_games(float delay, float jitter, float loss)
    {
        using var all = Play.Together(3);
        foreach (var game in all.Games) game.Lan.Line = new(game.Options.Seed) { Delay = delay, Jitter = jitter, Loss = loss };
        all.Meet();
        Assert.All(all.Ask(() => string.Join(" ", Together.Lobby.Players.Select(row => row.playerNameText.Value).Order())),
            names => Assert.Equal("Dante Kestrel Maeve", names));
        all.Begin().Run(UntilAllMayShoot);
        Assert.InRange(Clocks().Max() - Clocks().Min(), 0, 1);
        all.Ask(() => Match.AutoFireOn = false);
        Assert.All(all.Ask(() => Match.playerList.Count), players => Assert.Equal(3, players));

        var (host, guest) = (all.Host, all.Games[1]);
        Attack(until: () => host.Ask(() => Me.playerHealth.Health < 100));
        all.Run(UntilHitIsKnown);
        Assert.DoesNotContain("100 %", Agreed().Split('\n').Single(line => line.StartsWith("Kestrel", StringComparison.Ordinal)));
        Kill();
        Together.Do(guest, () => Me.fpsController!.crouchcheck());
        Together.Do(guest, () => WeaponSetManager.Instance.SwitchWeaponFromWeaponSet());
        all.Run(UntilAllHaveHeard);
        Assert.Contains("Maeve 1/0", Agreed());
        Assert.Contains("Kestrel 0/1", Agreed());
        Assert.Contains("crouching", Agreed());
        all.RunUntil(() => host.Ask(() => Me.IsAlive()), limit: 20);
        all.Run(UntilAllHaveHeard);
        Agreed();
        Together.Do(host, () => Match.GetPlayerOfId(guest.Ask(() => Me.playerId.Id))!.playerViewManager.thirdPersonAnimationController!.Crouching(false));
        all.Run(UntilAllAreReminded);
        Assert.Contains("crouching", Agreed());

        // In the next round the same kill counts anew
        all.RunUntil(() => all.Ask(() => Match.isRoundClosed).All(closed => closed), limit: 60);
        all.RunUntil(() => all.Ask(() => Match.isRoundClosed).All(closed => !closed), limit: 40);
        all.Run(UntilAllMayShoot);
        Assert.Contains("Maeve 0/0", Agreed());
        Kill();
        all.Run(UntilAllHaveHeard);
        Assert.Contains("Maeve 1/0", Agreed());

        all.Close(all.Games[2]);
        all.RunUntil(() => all.Ask(() => Match.playerList.Count).All(players => players == 2), limit: 6);
        Together.Do(host, () => LobbyManager.s_Singleton!.StopHostRequest());
        all.RunUntil(() => all.Ask(() => guest.Scenes.ActiveName).All(scene => scene == Constants.LobbySceneName), limit: 5);
        Assert.Equal("SD", guest.Ask(() => LobbyManager.s_Singleton!.reasonOfEnd));

        void Kill() => Attack(until: () => !host.Ask(() => Me.IsAlive()));

        // The first guest walks round the host and shoots, since something may stand between them.
        void Attack(Func<bool> until)
        {
            int victim = host.Ask(() => Me.playerId.Id);
            float side = 0;
            Together.Do(guest, Turn);
            all.Run(UntilAllHaveHeard);
            all.RunUntil(() =>
            {
                Together.Do(guest, () =>
                {
                    Turn();
                    Me.inputTrigger.OnFirePressed();
                });
                return until();
            }, limit: 15);

            void Turn()
            {
                var target = Match.GetPlayerOfId(victim)!.Transform.Position;
                var (sine, cosine) = MathF.SinCos(side += RadiansInAFrame);
                Me.Transform.Position = target + new Vector3(sine, 0, cosine) * Distance;
                Me.Transform.LookAt(target);
            }
        }

        double[] Clocks() => all.Ask(() => RoundClock.Instance.Remaining.TotalSeconds);

        string Agreed()
        {
            var seen = all.Ask(() => string.Join("\n", Match.playerList.Values.Select(Describe)));
            Assert.All(seen, one => Assert.Equal(seen[0], one));
            all.RunUntil(() => FarthestApart() < NearEnough, limit: UntilAllStandStill);
            return seen[0];
        }

        float FarthestApart()
        {
            var places = all.Ask(() => Match.playerList.Values.Select(player => player.Transform.Position).ToArray());
            return places.Max(ones => ones.Zip(places[0], Vector3.Distance).Max());
        }
    }

    static bool IsCrouching(PlayerManager player) =>
        player == Me ? player.fpsController!.crouching : player.playerViewManager.thirdPersonAnimationController!.animator!.GetBool(Animator.Id("crouch"));

    /// What everybody must see of a player.
    static string Describe(PlayerManager player)
    {
        var record = player.playerMissionProgress;
        string clothes = string.Join('+', player.playerConfig.bodyItems.Select(part => part.item.SharedMaterials[0].Name));
        return $"{player.playerId.PlayerName} {record.NoOfKills}/{record.NoOfDeaths} {(player.IsAlive() ? "alive" : "dead")} "
            + $"{(int)player.playerHealth.Health} % {(IsCrouching(player) ? "crouching" : "upright")} in {clothes} "
            + $"with {player.weaponManager.currentWeapon?.weaponId}";
    }
}
