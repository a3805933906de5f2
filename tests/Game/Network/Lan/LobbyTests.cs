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
    public void Who_hears_no_host_joins_him_by_his_address()
    {
        using var all = Play.Together(2);
        var (host, guest) = (all.Host, all.Games[1]);
        Together.Do(host, () => Assert.True(Lobby.StartHostRequested()));
        Together.Do(guest, () =>
        {
            UiManager.instance.lanJoinGamePanel.EnableInUi();
            Connect("my friend");
            Assert.True(MainMenuManager.Instance.errorPopup.Object.Active);
            MainMenuManager.Instance.errorPopup.OnOkButtonClicked();
            Connect(" 127.0.0.1 ");
        });
        all.RunUntil(() => guest.Ask(() => Together.Lobby.Players.Count) == 2, limit: 8);

        static void Connect(string typed)
        {
            var line = UiManager.instance.lanJoinGamePanel.Object.GetBelow<LobbyMainMenu>()!;
            line.ipInput.Value = typed;
            line.Connect();
        }
    }

    [Fact]
    public void Who_hosts_without_taking_part_leaves_his_guests_in_the_lobby()
    {
        using var all = Play.Together(3);
        Together.Do(all.Host, () => UiManager.instance.lanJoinGamePanel.Object.GetBelow<LobbyMainMenu>(hidden: true)!.OnClickDedicated());
        Assert.Equal((true, false), (all.Host.Lan.ServerActive, all.Host.Lan.ClientActive));
        foreach (var guest in all.Games.Skip(1)) all.Join(guest);
        all.Run(4);
        Assert.All(all.Games.Skip(1), guest => Assert.Equal((2, true),
            guest.Ask(() => (Together.Lobby.Players.Count, !StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy))));
    }

    /// The one who came last sees as much as the first.
    [Fact]
    public void Guests_see_what_the_host_plays_who_is_ready_and_who_the_others_are()
    {
        using var all = Play.Together(3);
        for (int i = 0; i < 3; i++)
        {
            byte soldier = (byte)(i + 2);
            Together.Do(all.Games[i], () => DataManager.Instance.GetEquippedPlayerData()!.itemId = soldier);
        }
        all.Meet(arena: 5);
        all.Run(1);
        Assert.All(all.Ask(See), seen => Assert.Equal("Ice World 1 min: Kestrel 2 Ready, Maeve 3 Ready, Dante 4 Ready", seen));

        static string See()
        {
            var panel = UiManager.instance.lanPlayerListPanel;
            var rows = Together.Lobby.Players.OrderBy(row => row.Look?.Soldier) // two who come at once may get either place
                .Select(row => $"{row.playerNameText.Value} {row.Look?.Soldier} {row.Object.Get<LobbyPlayerInGame>()!.readyText.Value}");
            return $"{panel.selectedMapText.Value} {(panel.roundTime.Object.ActiveInHierarchy ? panel.roundTime.Value : "?")}: {string.Join(", ", rows)}";
        }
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

    [Theory]
    [InlineData(1, 5)]
    [InlineData(2, 2)]
    [InlineData(3, 3)]
    [InlineData(4, 4)]
    [InlineData(5, 2)]
    public void Each_arena_has_a_place_for_everybody(int arena, int players)
    {
        const float ArmLength = 2, StepHeight = 1;
        using var all = Play.Together(players).Meet(arena).Begin();
        all.Run(3);
        Assert.Single(all.Ask(() => World.Current.Scenes.ActiveName).Distinct());
        foreach (var game in all.Games)
        {
            var places = game.Ask(() => GameManager.Instance!.playerList.Values.Select(player => player.Transform.Position).ToArray());
            Assert.Equal(players, places.Length);
            Assert.All(places, place =>
            {
                Assert.Single(places, other => Vector3.Distance(place, other) < ArmLength);
                Assert.True(game.Ask(() =>
                    game.Physics.CastRay(place + Vector3.UnitY * StepHeight, -Vector3.UnitY, 2 * StepHeight, game.Layers.Mask("Default"), out _)));
            });
        }
    }
}
