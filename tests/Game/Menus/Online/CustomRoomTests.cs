namespace Ferrowind.Tests;

/// Friends who meet in rooms of their own, from the menu into the match.
public sealed class CustomRoomTests
{
    const float Patience = 15, UntilBotsWouldCome = 3, UntilGivenUp = 12;

    static UiManager Panels => UiManager.instance;
    static OnlineCreateJoinPanel Entrance => Panels.onlineCreateJoinPanel;
    static OnlinePlayerListPanel List => Panels.onlinePlayerListPanel;
    static ErrorPopup Popup => MainMenuManager.Instance.errorPopup;

    [Fact]
    public void Friends_join_by_the_rooms_name_and_its_master_begins_for_all()
    {
        using var all = Play.Online(3);
        var (host, friend, late) = (all.Games[0], all.Games[1], all.Games[2]);
        string name = Open(all, host, RoomType.Private);
        Assert.Equal((OnlinePlayerListPanel.Waiting, "1/8", false),
            host.Ask(() => (List.gameStartingText.Value, List.places.number.Value, List.playButton.Object.Active)));
        JoinFriend(all, friend, name);
        Assert.Equal([" 1. Kestrel", " 2. Maeve"], host.Ask(() => Rows()));
        Assert.Equal(host.Ask(() => Rows()), friend.Ask(() => Rows()));
        Assert.Equal((true, false), (host.Ask(() => List.playButton.Object.Active), friend.Ask(() => List.playButton.Object.Active)));

        SeveralGames.Do(host, () => List.OnPlayButtonClicked());
        for (int left = 3; left > 0; left--)
        {
            all.Run(left == 3 ? 0.5f : 1);
            Assert.All(new[] { host, friend }, game => Assert.Equal($"Starts in {left}", game.Ask(() => List.gameStartingText.Value)));
        }
        all.RunUntil(() => OnlinePlayers.CanAct(host) && OnlinePlayers.CanAct(friend), Patience);
        Assert.False(friend.Ask(() => List.Object.ActiveInHierarchy || Entrance.Object.ActiveInHierarchy));
        all.Run(UntilBotsWouldCome);
        Assert.Equal((2, 2), (host.Ask(() => GameManager.Instance!.playerList.Count), friend.Ask(() => GameManager.Instance!.playerList.Count)));

        Enter(all, late);
        SeveralGames.Do(late, () => Entrance.OnJoinFriendRoom(name, null));
        all.RunUntil(() => OnlinePlayers.CanAct(late), 2 * Patience); // the match runs: nobody needs to press anything
    }

    /// He has been in a public room of this player, and knows the moment.
    [Fact]
    public void No_stranger_finds_or_guesses_a_private_room()
    {
        using var all = Play.Online(2);
        var (host, stranger) = (all.Games[0], all.Games[1]);
        Open(all, host, RoomType.Private);
        Enter(all, stranger);
        Assert.Empty(stranger.Rooms.Offered);
        SeveralGames.Do(stranger, () => Entrance.OnJoinButtonClicked());
        all.Run(2);
        Assert.Single(host.Rooms.Current!.Players);

        SeveralGames.Do(stranger, () => NetworkManager.Instance.LeaveRoom(null));
        all.RunUntil(() => stranger.Rooms.InLobby, Patience);
        Assert.Equal(5, stranger.Ask(() => Enumerable.Range(0, 5).Select(_ =>
        {
            NetworkManager.Instance.CreatePrivateRoom();
            return NetworkManager.Instance.Roomname;
        }).Distinct().Count()));
    }

    /// His copy of the game names another server, which may not even run.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_invitation_leads_to_a_friends_server_and_back_to_ones_own(bool hasOwn)
    {
        using var all = Play.Online(2, lastHasOtherServer: true);
        var (host, friend) = (all.Games[0], all.Games[1]);
        string invitation = Open(all, host, RoomType.Private), home = friend.Options.Rooms!;
        if (!hasOwn) all.CloseOtherServer();
        Enter(all, friend);
        Assert.Equal((hasOwn, !hasOwn), friend.Ask(() => (Entrance.createButton.Interactable, Popup.Object.ActiveInHierarchy)));
        SeveralGames.Do(friend, () => Popup.OnOkButtonClicked());

        Paste();
        Assert.Equal((true, invitation.Split('@')[1]), friend.Ask(() => (Entrance.question.Object.ActiveInHierarchy, Entrance.question.address.Value)));
        SeveralGames.Do(friend, () => Entrance.question.OnCancelButtonClicked());
        all.Run(2);
        Assert.Single(host.Rooms.Current!.Players);
        Paste();
        SeveralGames.Do(friend, () => Entrance.question.OnConnectButtonClicked());
        all.RunUntil(() => friend.Ask(() => List.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        Assert.Equal([" 1. Kestrel", " 2. Maeve"], host.Ask(() => Rows()));

        SeveralGames.Do(friend, () => List.OnBackButtonClicked());
        all.Run(hasOwn ? 2 : UntilGivenUp);
        Assert.Equal((hasOwn ? home : null, true), (friend.Rooms.Address?.ToString(), friend.Ask(() => Entrance.Object.ActiveInHierarchy)));
        SeveralGames.Do(friend, () => Popup.OnOkButtonClicked());

        Paste();
        Assert.False(friend.Ask(() => Entrance.question.Object.ActiveInHierarchy)); // he has agreed once
        all.RunUntil(() => friend.Ask(() => List.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        SeveralGames.Do(host, () => List.OnPlayButtonClicked());
        all.RunUntil(() => OnlinePlayers.CanAct(host) && OnlinePlayers.CanAct(friend), 2 * Patience);
        SeveralGames.Do(friend, () => InGamePlayUi.Instance.OnDisconnectButton());
        all.RunUntil(() => friend.Ask(() => Entrance.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        if (hasOwn) all.RunUntil(() => friend.Rooms.InLobby && $"{friend.Rooms.Address}" == home, Patience);

        void Paste() => SeveralGames.Do(friend, () =>
        {
            Entrance.roomName.Value = invitation;
            Entrance.OnFriendButtonClicked();
        });
    }

    [Fact]
    public void Who_has_made_a_room_chooses_another_arena_while_all_wait()
    {
        using var all = Play.Online(2);
        var (host, friend) = (all.Games[0], all.Games[1]);
        JoinFriend(all, friend, Open(all, host, RoomType.Private));
        Assert.Equal((true, false), (host.Ask(() => List.arenas.Object.Active), friend.Ask(() => List.arenas.Object.Active)));
        for (int i = 0; i < 2; i++) host.Input.Script.Click(host.Ask(() => List.arenas.Object.GetAllBelow<Button>().Last().Object));
        all.Run(0.5f);
        Assert.All(all.Ask(() => List.selectedMapText.Value), arena => Assert.Equal("Oil Factory", arena));
        SeveralGames.Do(host, () => List.OnPlayButtonClicked());
        all.RunUntil(() => OnlinePlayers.CanAct(host) && OnlinePlayers.CanAct(friend), 2 * Patience);
        Assert.All(all.Ask(() => World.Current.Scenes.ActiveName), scene => Assert.Equal("OilfactoryMazeOnline", scene));
    }

    [Fact]
    public void Who_comes_back_from_the_list_leaves_the_room_and_the_next_one_leads()
    {
        using var all = Play.Online(2);
        var (host, friend) = (all.Games[0], all.Games[1]);
        Open(all, host, RoomType.Public);
        Enter(all, friend);
        SeveralGames.Do(friend, () => Entrance.OnJoinButtonClicked());
        all.RunUntil(() => host.Ask(() => Rows().Length) == 2, Patience);
        SeveralGames.Do(host, () => List.OnBackButtonClicked());
        all.Run(1);
        Assert.True(host.Ask(() => Entrance.Object.ActiveInHierarchy && Entrance.createButton.Interactable));
        Assert.Equal([" 1. Maeve"], friend.Ask(() => Rows()));

        SeveralGames.Do(host, () => Entrance.OnJoinButtonClicked());
        all.RunUntil(() => friend.Ask(() => List.playButton.Object.Active), Patience);
        Assert.False(host.Ask(() => List.playButton.Object.Active));
    }

    [Fact]
    public void Who_goes_back_while_the_screen_darkens_for_the_match_sees_the_menu_again()
    {
        using var all = Play.Online(2);
        var (host, friend) = (all.Games[0], all.Games[1]);
        JoinFriend(all, friend, Open(all, host, RoomType.Private));
        SeveralGames.Do(host, () => List.OnPlayButtonClicked());
        all.RunUntil(() => friend.Ask(() => NetworkManager.Instance.gameIsGoingToStartAlreadyCalled), Patience);
        SeveralGames.Do(friend, () => List.OnBackButtonClicked());
        all.Run(Patience);
        Assert.Equal((true, true), friend.Ask(() => (Visit.IsClear(), Entrance.Object.ActiveInHierarchy)));
    }

    [Fact]
    public void An_invitation_leads_from_the_dashboard_into_the_room()
    {
        using var all = Play.Online(2);
        var (host, friend) = (all.Games[0], all.Games[1]);
        string name = Open(all, host, RoomType.Private);
        SeveralGames.Do(friend, () => new SceneObject("Invitation").Add<JoinButton>(invitation =>
        {
            (invitation.isFBRequest, invitation.id, invitation.roomname) = (true, "Kestrel", name);
            invitation.playmode = "DeathMatch";
        }).YesButtonClicked());
        all.RunUntil(() => friend.Ask(() => List.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        Assert.Equal([" 1. Kestrel", " 2. Maeve"], host.Ask(() => Rows()));
    }

    [Fact]
    public void Back_leads_to_where_one_came_from_and_in_again()
    {
        using var all = Play.Online(1);
        var game = all.Games[0];
        game.Scenes.Load(Constants.MainMenuSceneName);
        all.Run(1);
        foreach (bool isFromBattle in new[] { true, false, true })
        {
            SeveralGames.Do(game, () => MainMenuManager.Instance.isFromMission = isFromBattle);
            Enter(all, game);
            SeveralGames.Do(game, () => MainMenuManager.Instance.BackButtonPressed());
            all.RunUntil(() => game.Ask(() => !World.Current.Rooms.Connected && Visit.IsClear()), Patience);
            Assert.Equal((isFromBattle, !isFromBattle),
                game.Ask(() => (MainMenuManager.Instance.missionPanelUi.Object.ActiveInHierarchy, MainMenuManager.Instance.Object.ActiveInHierarchy)));
            Assert.False(game.Ask(() => Entrance.Object.ActiveInHierarchy));
        }
    }

    [Fact]
    public void Whatever_fails_is_told_and_the_next_click_works()
    {
        using var all = Play.Online(1);
        var game = all.Games[0];
        Enter(all, game);
        SeveralGames.Do(game, () => Entrance.OnJoinFriendRoom("nowhere", null));
        Told("There is no such room any more. Ask your friend for its name.");
        Assert.True(game.Ask(() => Entrance.Object.ActiveInHierarchy));
        SeveralGames.Do(game, () =>
        {
            Entrance.roomName.Value = "Come and play!";
            Entrance.OnFriendButtonClicked();
        });
        Told("This is no name of a room. Ask your friend to copy it again.");

        Open(all, game, RoomType.Public);
        all.RestartServer();
        Told("The connection was lost.");
        Assert.True(game.Ask(() => MainMenuManager.Instance.Object.ActiveInHierarchy));
        Open(all, game, RoomType.Private);

        void Told(string sentence)
        {
            all.RunUntil(() => game.Ask(() => Popup.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
            Assert.Equal(sentence, game.Ask(() => Popup.descriptionText.Value));
            SeveralGames.Do(game, () => Popup.OnOkButtonClicked());
        }
    }

    [Fact]
    public void Friends_with_different_versions_read_so()
    {
        using var all = Play.Online(2);
        var (host, friend) = (all.Games[0], all.Games[1]);
        SeveralGames.Do(friend, () => PhotonLauncher.Instance.gameVersion = "another");
        string name = Open(all, host, RoomType.Private);
        Enter(all, friend);
        SeveralGames.Do(friend, () => Entrance.OnJoinFriendRoom(name, null));
        all.RunUntil(() => friend.Ask(() => Popup.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        Assert.Equal("Your friend plays another version of the game.", friend.Ask(() => Popup.descriptionText.Value));
    }

    [Fact]
    public void Who_finds_a_room_full_is_told_so_in_the_menu()
    {
        using var all = Play.Online(NetworkManager.MaxPlayersPerRoom + 1);
        string name = Open(all, all.Games[0], RoomType.Public);
        foreach (var friend in all.Games.Skip(1).SkipLast(1)) JoinFriend(all, friend, name);
        var last = all.Games[^1];
        Enter(all, last);
        SeveralGames.Do(last, () => Entrance.OnJoinFriendRoom(name, null));
        all.RunUntil(() => last.Ask(() => Popup.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
        Assert.Equal(("This room is full.", true), last.Ask(() => (Popup.descriptionText.Value, MainMenuManager.Instance.Object.ActiveInHierarchy)));
        SeveralGames.Do(last, () => Popup.OnOkButtonClicked());
        Open(all, last, RoomType.Public);
    }

    static void Enter(OnlinePlayers all, World game)
    {
        if (game.Ask(() => Entrance.Object.ActiveInHierarchy)) return;
        SeveralGames.Do(game, () => MainMenuManager.Instance.OnMultiplayerButtonPressed());
        all.RunUntil(() => game.Ask(() => Entrance.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
    }

    /// Gives its name, as one would send it to a friend.
    static string Open(OnlinePlayers all, World game, RoomType type)
    {
        Enter(all, game);
        SeveralGames.Do(game, () =>
        {
            if (type == RoomType.Private) Entrance.OnPrivateButtonClicked();
            else Entrance.OnPublicButtonClicked();
        });
        all.RunUntil(() => game.Ask(() => Panels.onlineGameDataSetPanel.Object.ActiveInHierarchy), Patience);
        SeveralGames.Do(game, () => Panels.onlineGameDataSetPanel.OnCreateButtonClicked());
        all.RunUntil(() => game.Ask(() => List.Object.ActiveInHierarchy), Patience);
        SeveralGames.Do(game, () => List.InviteFrinedButtonClick());
        return game.Device.Paste();
    }

    /// Pastes the name.
    static void JoinFriend(OnlinePlayers all, World game, string name)
    {
        Enter(all, game);
        game.Device.Copy($"{name}\n");
        SeveralGames.Do(game, () => Entrance.roomName.Focus());
        game.Input.Script.Down(Key.LeftCtrl);
        game.Input.Script.Tap(Key.V);
        game.Input.Script.Up(Key.LeftCtrl);
        all.Run(0.2f);
        Assert.Equal(name, game.Ask(() => Entrance.roomName.Value));
        SeveralGames.Do(game, () => Entrance.OnFriendButtonClicked());
        all.RunUntil(() => game.Ask(() => List.Object.ActiveInHierarchy && Visit.IsClear()), Patience);
    }

    static string[] Rows() => [.. List.places.content.Object.GetAllBelow<JoinedPlayer>().Select(row => $"{row.rankNo.Value} {row.playerName.Value}")];
}
