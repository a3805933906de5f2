/*
 * Tests the screens on which players host, find and join games in a local network, from the menu
 * to the lobby and back. Each test begins with Enter, which clicks its way to the panel for
 * hosting or joining. Hosts are played by Hear, which hands a message straight to the join panel,
 * and World.Run lets them grow old. The tests then read the panels through Ask, or wait with
 * WaitUntil where a server or scene needs time.
 */
using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

/// The screens of local games, in a game that hears others only by what the test tells it.
public sealed class LocalGamesTests : IDisposable
{
    /// <summary>
    /// The number of hosts that the list can show at once.
    /// </summary>
    const int Places = 8;

    /// <summary>
    /// One visit for each test, because xUnit makes a new instance every time; Dispose closes it
    /// even if the test fails.
    /// </summary>
    readonly Visit visit = Visit.Menu();

    static UiManager Panels => UiManager.instance;

    public void Dispose() => visit.Dispose();

    [Fact]
    public void A_host_waits_in_his_lobby_and_leaves_it_step_by_step()
    {
        Enter();
        visit.Click("UiHost");
        // The loop leaves the last arena chosen. Next leads from it to RUIN and Previous back
        // again, which is why the lobby names Ice World below.
        foreach (string arena in visit.Ask(() => Panels.lanGameDataSetPanel.Words))
        {
            visit.Click(arena);
            Assert.Equal(arena, visit.Ask(() => Panels.lanGameDataSetPanel.mapName));
        }
        visit.Click("Next");
        Assert.Equal(("RUIN", "RuinMaze"), visit.Ask(() => (Panels.lanGameDataSetPanel.mapName, Session.Instance.Mazename)));
        visit.Click("Previous");
        // The first click on this name opened the choice of the arena; this one starts the game.
        visit.Click("UiHost");
        visit.WaitUntil(() => Lobby.Players.Count == 1);
        visit.World.Run(1);
        Assert.Equal(("1/5", "Ice World", true),
            visit.Ask(() => (Lobby.places.number.Value, Panels.lanPlayerListPanel.selectedMapText.Value, Panels.lanPlayerListPanel.playButton.Interactable)));
        Assert.Equal(1, visit.Ask(() => Lobby.places.seats.Count(seat => seat.Alpha == 1)));

        Back();
        Assert.True(visit.Sees(nameof(LANCreateJoinPanel)));
        // The server doesn't stop at the moment the panel closes, so the test waits for it before
        // going further back.
        visit.WaitUntil(() => !World.Current.Lan.ServerActive);
        Back();
        visit.WaitUntil(() => World.Current.Scenes.ActiveName == Constants.MainMenuSceneName);
        visit.WaitForDashboard();
        Assert.Equal((false, 3), (visit.Sees("Lan"), visit.Ask(() => DataManager.Instance.totalMaps)));
    }

    [Fact]
    public void Who_goes_back_and_hosts_at_once_has_his_new_game()
    {
        Enter();
        Host();
        // Ask wants a function with a result, so a block that just acts ends with return true. The
        // fader is left out to let the second game start as soon as possible after the first.
        visit.Ask(() => { MainMenuManager.Instance.BackButtonPressed(useFader: false, clearAll: false); return true; });
        Host();
        visit.World.Run(2);
        // The closing of the first game must neither stop the new server nor leave its player in
        // the list.
        Assert.Equal((true, 1), visit.Ask(() => (World.Current.Lan.ServerActive, Lobby.Players.Count)));

        void Host()
        {
            visit.Ask(() =>
            {
                Panels.lanCreateJoinPanel.DisableInUi();
                Panels.lanGameDataSetPanel.EnableInUi();
                Panels.lanGameDataSetPanel.OnCreateButtonClicked();
                return true;
            });
            visit.World.Run(0.5f);
        }
    }

    [Fact]
    public void Games_come_and_go_and_give_their_places_back()
    {
        Enter();
        visit.Click("UiJoin");
        Assert.True(visit.Sees("Searching"));
        // The list is filled and emptied three times, since a place that isn't given back would be
        // missing in the next round.
        for (int round = 0; round < 3; round++)
        {
            // Runs to Places inclusive, so nine hosts call and the ninth finds no room.
            for (int i = 0; i <= Places; i++) Hear(i, "RuinMaze");
            Assert.Equal((Places, false), (Hosts, visit.Sees("Searching")));
            // Each host calls again after 1.4 seconds, which keeps it in the list for 4.2 in all.
            // Afterwards 1.4 and 3 seconds without a call are enough to remove it.
            visit.World.Run(1.4f);
            for (int i = 0; i < Places; i++) Hear(i, "RuinMaze"); // also a full list goes on listening
            visit.World.Run(1.4f);
            for (int i = 0; i < Places; i++) Hear(i, "RuinMaze");
            visit.World.Run(1.4f);
            Assert.Equal(Places, Hosts);
            visit.World.Run(3);
            Assert.Equal((0, true), (Hosts, visit.Sees("Searching")));
        }
    }

    [Fact]
    public void One_hears_that_games_are_looked_for_and_later_that_nobody_hosts_and_they_come_from_the_first_place_on()
    {
        Enter();
        visit.Click("UiJoin");
        visit.World.Run(1);
        Assert.Equal("This takes a few seconds.", Hint());
        visit.World.Run(4);
        Assert.StartsWith("Nobody hosts one yet.", Hint(), StringComparison.Ordinal);
        for (int i = 0; i < 3; i++) Hear(i, "RuinMaze");
        // The parent of a row is its place, so the three hosts must fill places 0, 1 and 2 without
        // a gap.
        Assert.Equal([0, 1, 2], visit.Ask(() => Panels.lanJoinGamePanel.hosts.Values.Select(row => row.Transform.Parent!.Index).ToArray()));

        string Hint() => visit.Ask(() => Panels.lanJoinGamePanel.Object.GetBelow<SearchHint>()!.words.Object.Get<Text>()!.Value);
    }

    [Fact]
    public void One_sees_the_map_of_the_game_that_one_joins_and_not_of_the_last_one_heard()
    {
        Enter();
        visit.Click("UiJoin");
        // The name is cut to 24 characters and two dots, and its tag counts as plain text. Of the
        // four messages, three get a row.
        Hear(1, "IceworldMaze", "<color=red>A host with a name that never ends");
        Hear(2, "DarkcityMaze");
        Hear(3, "NowhereMaze");
        Hear(4, "RuinMaze", text: "nonsense,5");
        Assert.Equal((3, "<color=red>A host with a.."), (Hosts, visit.Ask(() => Panels.lanJoinGamePanel.hosts["10.0.0.1"].hostName.Value)));
        // The player's own mode is set to another one first, so the DeathMatch shown later must
        // come from the host's message. A guest gets no play button.
        visit.Ask(() =>
            { GameModeManager.Instance!.SetGameMode(GameMode.SurvivalMatch); Panels.lanJoinGamePanel.hosts["10.0.0.1"].OnJoinButtonClicked(); return true; });
        visit.World.Run(0.2f);
        Assert.Equal(("Ice World", "UiDeathMatch", false),
            visit.Ask(() =>
                (Panels.lanPlayerListPanel.selectedMapText.Value, Panels.lanPlayerListPanel.mode.Term, Panels.lanPlayerListPanel.playButton.Object.Active)));
    }

    [Fact]
    public void Stepping_through_the_arenas_ends_even_when_the_mode_bars_them_all()
    {
        Enter();
        visit.Click("UiHost");
        visit.Ask(() =>
        {
            GameModeManager.Instance!.SetGameMode(GameMode.SurvivalMatch);
            Panels.lanGameDataSetPanel.Choose(3);
            Assert.Equal("OILFACTORY", Panels.lanGameDataSetPanel.mapName);
            // With numbers 1 to 5 barred, a search for the next arena finds none and has to give
            // up instead of going round forever.
            DataManager.Instance.notAllowedMapInSurvival = [1, 2, 3, 4, 5];
            Panels.lanGameDataSetPanel.PlusMapNumber(1);
            // Now 4 is the one number missing from the list, and a step backwards must still find
            // it.
            DataManager.Instance.notAllowedMapInSurvival = [1, 2, 3, 5];
            Panels.lanGameDataSetPanel.PlusMapNumber(-1);
            return true;
        });
        Assert.Equal("AFGHANISTAN", visit.Ask(() => Panels.lanGameDataSetPanel.mapName));
    }

    [Fact]
    public void Who_loses_his_host_is_told_so_and_can_go_on()
    {
        Enter();
        visit.Click("UiJoin");
        Hear(1, "RuinMaze");
        // Opens the lobby and reports the loss by hand, so no real host is needed.
        visit.Ask(() => { Panels.lanPlayerListPanel.EnableInUi(); Panels.lanCreateJoinPanel.OnClientDisconnected(); return true; });
        visit.WaitUntil(() => MainMenuManager.Instance.errorPopup.Object.ActiveInHierarchy && Visit.IsClear());
        Assert.Equal("The host has left the game.", visit.Ask(() => MainMenuManager.Instance.errorPopup.descriptionText.Value));
        visit.Click("UiOk");
        Assert.Equal((true, false), (visit.Sees(nameof(LANCreateJoinPanel)), visit.Sees(nameof(LANPlayerListPanel))));
    }

    /// <summary>
    /// To be read inside Ask or WaitUntil, while Hosts calls Ask itself and can be used anywhere in
    /// a test.
    /// </summary>
    static LobbyPlayerList Lobby => Panels.lanPlayerListPanel.playerList;

    int Hosts => visit.Ask(() => Panels.lanJoinGamePanel.hosts.Count);

    void Enter()
    {
        visit.Click("UiPlayTogether");
        visit.Click("UiPlayLan");
        visit.WaitUntil(() => Panels.lanCreateJoinPanel.Object.ActiveInHierarchy && Visit.IsClear());
    }

    /// The button rests for a while on some screens.
    void Back()
    {
        visit.WaitUntil(() => MainMenuManager.Instance.mainMenuHeading.backbuttons.Object.ActiveInHierarchy);
        visit.Press(Key.Escape);
    }

    /// <summary>
    /// Builds a message of six fields parted by commas, so a comma in the name would shift the
    /// others. The number makes the address, and calling again with the same one renews that host
    /// instead of adding another. A given text replaces the whole message.
    /// </summary>
    void Hear(int number, string maze, string name = "MAEVE'S Host", string? text = null) => visit.Ask(() =>
    {
        Panels.lanJoinGamePanel.OnServerDetected($"10.0.0.{number}", text ?? $"{name},5,DeathMatch,{maze},4,1");
        return true;
    });
}
