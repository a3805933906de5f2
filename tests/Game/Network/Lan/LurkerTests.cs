using Ferrowind.Rooms.Tests;
using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

/// Strangers in a lobby who do nothing keep nobody from playing.
public sealed class LurkerTests
{
    const float Frame = 1f / 60, UntilHeIsIn = 3, LongestWait = 10;

    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    [Fact]
    public void Thirty_silent_strangers_take_nobodys_place()
    {
        using var all = Play.Together(2);
        using var strangers = new Strangers(all, Enumerable.Range(0, 30).Select(_ => new Lurker(all.Host.Lan.Port)));
        Together.Do(all.Host, () => Assert.True(Lobby.StartHostRequested()));
        strangers.Run(1);
        Assert.All(strangers.All, stranger => Assert.True(stranger.IsIn));
        all.Join(all.Games[1]);
        strangers.Run(UntilHeIsIn);
        Assert.True(all.Games[1].Lan.ClientActive);
        Assert.Equal(2, all.Host.Ask(() => Together.Lobby.Players.Count));
    }

    [Fact]
    public void Play_goes_on_without_those_who_are_never_ready()
    {
        using var all = Play.Together(2).Meet();
        using var strangers = new Strangers(all, [new(all.Host.Lan.Port, asksForPlayer: true), new(all.Host.Lan.Port, asksForPlayer: true)]);
        strangers.Run(2);
        Assert.Equal(4, all.Host.Ask(() => Together.Lobby.Players.Count));
        Together.Do(all.Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        strangers.Run(LongestWait);
        all.RunUntil(() => all.Games.All(game => game.Ask(() => GameManager.Instance is { LocalPlayer: not null, playerList.Count: 2 })), limit: 20);
    }

    [Fact]
    public void Nobody_keeps_unfinished_messages_in_the_hosts_memory()
    {
        using var all = Play.Together(2).Meet();
        using var strangers = new Strangers(all, [new(all.Host.Lan.Port, layer: new CuttingLayer())]);
        strangers.Run(1);
        Assert.True(strangers.All[0].IsIn);
        for (byte stream = 0; stream < 10; stream++) strangers.All[0].Send(new byte[5000], stream);
        strangers.Run(0.5f);
        Assert.Equal(1, strangers.All[0].TimesOut);
    }

    sealed class Strangers(Together games, IEnumerable<Lurker> all) : IDisposable
    {
        public Lurker[] All { get; } = [.. all];

        public void Run(float seconds)
        {
            for (float passed = 0; passed < seconds; passed += Frame)
            {
                foreach (var stranger in All) stranger.Step(Frame);
                games.Run(Frame);
            }
        }

        public void Dispose()
        {
            foreach (var stranger in All) stranger.Dispose();
        }
    }
}
