using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

/// What keeps intruders off spares those whose line is bad, or whose window is dragged.
public sealed class BadLineTests
{
    const float Standstill = 4.5f, UntilAllPlay = 30;

    static GameManager Match => GameManager.Instance!;

    [Fact, Long]
    public void A_slow_master_goes_on_leading_and_ends_the_round_for_all()
    {
        using var all = Play.Online(3);
        foreach (var game in all.Games) game.Rooms.Line = Bad(game);
        foreach (var game in all.Games) OnlinePlayers.Play(game);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        all.Run(10);
        var master = all.Games.Single(game => game.Rooms.IsMaster);
        all.Halt(master, Standstill);
        all.Run(10);
        Assert.True(master.Rooms.IsMaster);
        all.RunUntil(() => all.Ask(() => Match.isRoundClosed).Any(closed => closed), limit: 120);
        all.Run(1.5f);
        Assert.All(all.Ask(() => Match.isRoundClosed), Assert.True);
    }

    [Fact]
    public void The_host_waits_for_a_slow_guest()
    {
        using var all = Play.Together(3);
        var slow = all.Games[2];
        slow.Lan.Line = Bad(slow);
        all.Meet();
        Together.Do(slow, () => Prototype.NetworkLobby.LobbyManager.s_Singleton!.StopClient());
        all.Run(1);
        all.Join(slow);
        all.RunUntil(() => all.Host.Ask(() => Together.Lobby.Players.Count) == 3, limit: 5);
        Together.Do(all.Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        all.Halt(slow, Standstill);
        all.RunUntil(() => all.Games.All(game => game.Ask(() => GameManager.Instance is { LocalPlayer: not null, playerList.Count: 3 })), UntilAllPlay);
    }

    static Line Bad(World game) => new(game.Options.Seed) { Delay = 0.15f, Jitter = 0.15f, Loss = 0.1f };
}
