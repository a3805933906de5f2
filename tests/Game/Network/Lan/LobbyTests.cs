using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

public sealed class LobbyTests
{
    static LobbyManager Lobby => LobbyManager.s_Singleton!;

    [Fact]
    public void A_match_is_found_while_its_host_waits()
    {
        using var all = Play.Together(2);
        var (host, guest) = (all.Host, all.Games[1]);
        Together.Do(guest, () =>
        {
            UiManager.instance.lanJoinGamePanel.EnableInUi();
            Lobby.discovery.StartReceivingBroadcast();
        });
        Together.Do(host, () => Assert.True(Lobby.StartHostRequested()));
        all.RunUntil(() => Found() == 1, limit: 4);
        Together.Do(host, () => Lobby.discovery.StopBroadcastOrReceiving());
        all.RunUntil(() => Found() == 0, limit: 5);

        // Who goes back at once advertises nothing
        Together.Do(host, () =>
        {
            Lobby.discovery.StartBroadcasting();
            Lobby.discovery.StopBroadcastOrReceiving();
        });
        all.Run(3);
        Assert.Equal(0, Found());

        int Found() => guest.Ask(() => UiManager.instance.lanJoinGamePanel.broadcastResults.Count);
    }

    [Fact]
    public void A_computer_has_one_host_who_may_go_back_and_begin_again()
    {
        using var all = Play.Together(2);
        Together.Do(all.Host, () =>
        {
            Assert.True(Lobby.StartHostRequested());
            Lobby.StopHostRequest();
            Assert.True(Lobby.StartHostRequested());
        });
        all.Run(2);
        Assert.True(all.Host.Lan.ServerActive);
        Together.Do(all.Games[1], () => Assert.False(Lobby.StartHostRequested()));
        all.Run(2);
        Assert.False(all.Games[1].Ask(() => Lobby.discovery.running));
    }

    /// Pressed twice, "play" makes the host wait for players who don't exist; and one comes when the others have their names.
    [Fact]
    public void Everybody_gets_his_name_in_the_end()
    {
        const float LateBy = 4.5f;
        using var all = Play.Together(3).Meet();
        Together.Do(all.Host, () => (Lobby.lobbyHooks.totalReadyplayer, Lobby.timeOutForInitializationMessage) = (3, 1));
        var late = all.Games[2];
        all.Run(1);
        Together.Do(all.Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        all.Halt(late, LateBy);
        Assert.Equal(2, all.Host.Ask(() => GameManager.Instance!.playerList.Count));
        all.RunUntil(() => all.Ask(() => GameManager.Instance?.playerList.Count).All(players => players == 3), limit: 6);
    }
}
