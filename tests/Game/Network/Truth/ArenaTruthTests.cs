using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

/// The arena is the same for all: its doors, crates and barrels, and the guns of the dead.
public sealed class ArenaTruthTests
{
    const string Industrial = "IndustrialMaze";
    const int Crate = 1, Gone = 0, Damaged = 1;
    const float UntilAllPlay = 30, UntilAllMayShoot = 8, UntilAllIsTold = 2, BetweenLooks = 0.1f, LongestSilence = 4.5f;

    static GameManager Match => GameManager.Instance!;

    [Fact, Long]
    public void Online_also_for_who_comes_late()
    {
        using var all = Play.Online(4);
        foreach (var game in all.Games) game.Rooms.Line = new(game.Options.Seed) { Delay = 0.05f, Jitter = 0.1f, Loss = 0.1f };
        var (first, second, third, late) = (all.Games[0], all.Games[1], all.Games[2], all.Games[3]);
        OnlinePlayers.Play(first);
        SeveralGames.Do(first, () => NetworkManager.Instance.QuickJoinButtonAction = () =>
        {
            Session.Instance.Mazename = Industrial;
            NetworkManager.Instance.CreatePublicRoom();
        });
        all.Run(3);
        OnlinePlayers.Play(second);
        OnlinePlayers.Play(third);
        all.RunUntil(() => all.Games.Take(3).All(OnlinePlayers.CanAct), UntilAllPlay);
        foreach (var game in all.Games.Take(3)) SeveralGames.Do(game, () => Me.gameethaydamagenailevanu = true); // the dead move no doors
        all.Run(UntilAllMayShoot);
        LetBotsPlay(all, false);

        // Who closes a door stands before it in all games
        PressAtDoor(second);
        Agree(all, games: 3, isOpen: false);
        PressAtDoor(first);
        Agree(all, games: 3, isOpen: true);

        // All three at once, one of them twice
        PressAtDoor(third, wait: 0);
        PressAtDoor(second, wait: 0);
        PressAtDoor(first, wait: 0);
        PressAtDoor(third);
        Agree(all, games: 3);

        LetBotsPlay(all, true);
        Change(second);
        OnlinePlayers.Play(late);
        for (int i = 0; i < 30 && !OnlinePlayers.CanAct(late); i++)
        {
            Die(all.Games[i % 3]);
            all.Run(1);
        }
        Assert.True(OnlinePlayers.CanAct(late));
        Die(second);
        Agree(all, games: 4);

        // What one takes is gone for all
        SeveralGames.Do(late, () =>
        {
            var gun = GunPickupManager.Instance!.Guns.Last();
            Match.LocalPlayer!.weaponManager.PickUpGun(gun);
            GunPickupManager.Instance.Remove(gun);
        });
        Agree(all, games: 4);

        void PressAtDoor(World game, float wait = 1)
        {
            SeveralGames.Do(game, () => Match.LocalPlayer!.Transform.Position = door1.All[0].Transform.Position + door1.All[0].Transform.Forward * 2);
            all.Run(0.1f);
            game.Input.Script.Tap(Key.E);
            all.Run(0.1f + wait);
        }
    }

    [Fact]
    public void On_a_local_network_also_for_who_loads_for_long()
    {
        using var all = Play.Together(3);
        all.Meet();
        var (host, guest, slow) = (all.Games[0], all.Games[1], all.Games[2]);
        all.Run(1);
        SeveralGames.Do(host, () =>
        {
            LobbyManager.s_Singleton!.timeOutForInitializationMessage = 1;
            UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked();
        });
        all.Halt(slow, LongestSilence);
        Change(guest);
        Die(guest);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        Agree(all, games: 3);
        Die(guest);
        Agree(all, games: 3);
    }

    /// One opens a crate, blows up a barrel and damages another.
    static void Change(World game) => SeveralGames.Do(game, () =>
    {
        var me = Me;
        me.SendUsedCrate(Crate);
        me.SendExplosionHealth(Gone, 0, me.playerId.Id);
        me.SendExplosionHealth(Damaged, 50, me.playerId.Id);
    });

    /// They open whatever door is in their way.
    static void LetBotsPlay(SeveralGames all, bool on)
    {
        foreach (var game in all.Games) SeveralGames.Do(game, () =>
        {
            foreach (var bot in GameManager.Instance?.playerList.Values.Where(player => player is { IsAI: true, RunsHere: true }) ?? []) bot.Object.Active = on;
        });
    }

    static void Die(World game) => SeveralGames.Do(game, () =>
    {
        var me = Me;
        if (me.IsAlive()) me.playerHealth.TakeFullDamage();
        else me.RespawnPlayer();
    });

    /// Also before he takes part.
    static PlayerManager Me => Match.playerList.Values.First(player => player.playerId.IsLocalPlayer());

    /// Others may still be hearing of the latest death.
    static void Agree(SeveralGames all, int games, bool? isOpen = null)
    {
        string[] seen = [];
        bool isSame = false;
        for (float passed = 0; passed < UntilAllIsTold && !isSame; passed += BetweenLooks)
        {
            all.Run(BetweenLooks);
            seen = [.. all.Games.Take(games).Select(game => game.Ask(Describe))];
            isSame = seen.Distinct().Count() == 1;
        }
        Assert.True(isSame, string.Join("\n\n", seen));
        if (isOpen is { } open) Assert.StartsWith($"{open}", seen[0], StringComparison.Ordinal);
    }

    static string Describe()
    {
        var guns = GunPickupManager.Instance!.Guns.Select(gun => $"{gun.pickupId} {gun.weaponId} {gun.Transform.Position:f1}").Order(StringComparer.Ordinal);
        return string.Join('\n', [
            $"{door1.Find(0)?.opendoor}",
            string.Concat(CrateManager.Instance!.crateItems.Select(crate => crate.Active ? 'c' : '-')),
            string.Join(' ', ExplosionManager.Instance!.explosionItems.Select(barrel => barrel.Health)), .. guns]);
    }
}
