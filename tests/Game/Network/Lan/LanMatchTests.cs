using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

public sealed class LanMatchTests
{
    const float UntilAllMayShoot = 7, UntilAllHaveHeard = 1.5f, Distance = 2.5f, RadiansInAFrame = 0.02f;

    static GameManager Match => GameManager.Instance!;
    static PlayerManager Me => Match.LocalPlayer!;

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0.05f, 0.1f, 0.1f)]
    public void A_match_is_the_same_in_all_games(float delay, float jitter, float loss)
    {
        using var all = Play.Together(3);
        foreach (var game in all.Games) game.Lan.Line = new(game.Options.Seed) { Delay = delay, Jitter = jitter, Loss = loss };
        all.Meet();
        Assert.All(all.Ask(() => string.Join(" ", Together.Lobby.Players.Select(row => row.playerNameText.Value).Order())), names => Assert.Equal("Dante Kestrel Maeve", names));
        all.Begin().Run(UntilAllMayShoot);
        Assert.All(all.Ask(() => Match.playerList.Count), players => Assert.Equal(3, players));

        var (host, guest) = (all.Host, all.Games[1]);
        Kill();
        Together.Do(guest, () => Me.Crouching(true));
        Together.Do(guest, () => WeaponSetManager.Instance.SwitchWeaponFromWeaponSet());
        all.Run(UntilAllHaveHeard);
        Assert.Contains("Maeve 1/0", Agreed());
        Assert.Contains("Kestrel 0/1", Agreed());
        all.RunUntil(() => host.Ask(() => Me.IsAlive()), limit: 20);
        all.Run(UntilAllHaveHeard);
        Agreed();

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

        // The first guest walks round the host and shoots, since something may stand between them.
        void Kill()
        {
            int victim = host.Ask(() => Me.playerId.Id);
            float side = 0;
            all.RunUntil(() =>
            {
                Together.Do(guest, () =>
                {
                    var target = Match.GetPlayerOfId(victim)!.Transform.Position;
                    var (sine, cosine) = MathF.SinCos(side += RadiansInAFrame);
                    Me.Transform.Position = target + new Vector3(sine, 0, cosine) * Distance;
                    Me.Transform.LookAt(target);
                    Me.inputTrigger.OnFirePressed();
                });
                return !host.Ask(() => Me.IsAlive());
            }, limit: 15);
        }

        string Agreed()
        {
            var seen = all.Ask(() => string.Join("\n", Match.playerList.Values.Select(Describe)));
            Assert.All(seen, one => Assert.Equal(seen[0], one));
            return seen[0];
        }
    }

    /// What everybody must see of a player.
    static string Describe(PlayerManager player)
    {
        var (record, place) = (player.playerMissionProgress, player.Transform.Position);
        return $"{player.playerId.PlayerName} {record.NoOfKills}/{record.NoOfDeaths} {(player.IsAlive() ? "alive" : "dead")} with {player.weaponManager.currentWeapon?.weaponId} at {place.X:0} {place.Z:0}";
    }
}
