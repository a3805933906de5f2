namespace Ferrowind;

/// Where the players of a custom room wait for each other. Its master begins the match, and all follow him.
public sealed partial class OnlinePlayerListPanel : LobbyPanel
{
    public const string Waiting = "Waiting for other players..";
    const string StartsIn = "Starts in ", FriendId = "uid", Look = "look";
    const float WaitingLetters = 34, CountdownLetters = 88;

    public Text gameStartingText = null!;

    /// Copies the name of the room, by which friends join it.
    public Button fbFriendsInviteButton = null!;

    /// Draws the eye to it while one waits alone.
    public InviteButton invites = null!;

    /// For the master only.
    public OnlineMazeVotingPanel arenas = null!;

    public int minPlayerTostartGame = 2;

    /// It ends with 1.
    public int countDownTimeBeforeGameStart = 2;

    readonly List<JoinedPlayer> _joinedPlayerList = [];
    readonly Dictionary<string, JoinedPlayer> _waitingObject = [];
    RoutineHandle countdown;

    public bool isGameStartCountDownRunning { get; private set; }

    static NetworkManager Network => NetworkManager.Instance;

    protected override void OnEnable()
    {
        World.Rooms.PlayerCame += SetPlayerInList;
        World.Rooms.PlayerLeft += Remove;
        World.Rooms.MasterChanged += ShowButtons;
        World.Rooms.PropertiesChanged += FollowRoom;
        isGameStartCountDownRunning = false;
        (gameStartingText.Value, gameStartingText.Size) = (Waiting, WaitingLetters);
        ShowMatch();
        places.Offer(World.Rooms.Current?.Maximum ?? 0);
        foreach (var player in Network.GetPlayerList()) SetPlayerInList(player);
        ShowLook();
        FollowMaster();
    }

    protected override void OnDisable()
    {
        World.Rooms.PlayerCame -= SetPlayerInList;
        World.Rooms.PlayerLeft -= Remove;
        World.Rooms.MasterChanged -= ShowButtons;
        World.Rooms.PropertiesChanged -= FollowRoom;
        Routines.Stop(countdown);
        ForGameEndProcess();
    }

    public void OnEnableInUI()
    {
        Hub.SetBackButtonPressEvent(OnBackButtonClicked, clearAll: true);
        Hub.mainmenuPanels[OnlineScreens.HubPanel].Active = true;
        Object.Active = true;
        Hub.EnableBackButton(true);
    }

    public void DisableInUi()
    {
        Panels.onlineCreateJoinPanel.EnableInUi();
        Object.Active = false;
    }

    public void ForGameEndProcess()
    {
        foreach (var row in _joinedPlayerList.Concat(_waitingObject.Values)) row.Object.Destroy();
        _joinedPlayerList.Clear();
        _waitingObject.Clear();
    }

    public void SetPlayerInList(RoomPlayer player)
    {
        if (_joinedPlayerList.Exists(row => row.Player == player)) return;
        if (player.Values.GetValueOrDefault(FriendId) is string id && _waitingObject.Remove(id, out var expected)) expected.Object.Destroy();
        _joinedPlayerList.Add(JoinedPlayer.Build(places.content, player, player.Name));
        ResetPlayerNumber();
    }

    /// A match that runs counts, too: whoever leaves it takes the signal back.
    public bool IsMasterPlayerReady() =>
        World.Rooms.Current is { } room
            && (room.Values.GetValueOrDefault(PhotonPropertiesHelper.IsMasterReady) is true || PhotonPropertiesHelper.GetGameStartProperty());

    public override void OnPlayButtonClicked()
    {
        SetMasterReady(true);
        FollowMaster();
    }

    public void OnBackButtonClicked()
    {
        SetMasterReady(false);
        Network.LeaveRoom(null);
        DisableInUi();
    }

    public void InviteFrinedButtonClick()
    {
        if (World.Rooms.Current is not { } room) return;
        var server = World.Rooms.Address;
        World.Device.Copy($"{new Invitation(room.Name, server)}");
        state.Term = server == null ? "UiRoomNameCopiedHere" : server.Value.IsNear ? "UiRoomNameCopiedNear" : "UiRoomNameCopied";
    }

    void Remove(RoomPlayer player)
    {
        if (_joinedPlayerList.Find(row => row.Player == player) is not { } gone) return;
        _joinedPlayerList.Remove(gone);
        gone.Object.Destroy();
        SetMasterReady(false);
        ResetPlayerNumber();
    }

    void ResetPlayerNumber()
    {
        for (int i = 0; i < _joinedPlayerList.Count; i++) _joinedPlayerList[i].SetNumber(i + 1);
        places.LightCircleImage(_joinedPlayerList.Count);
        ShowSquad();
        ShowButtons(null);
    }

    /// To the others.
    void ShowLook()
    {
        if (World.Rooms.Me is not { } me) return;
        me.Values[Look] = $"{SoldierLook.Own(DataManager.Instance.GetEquippedPlayerCombinationPlayerId())}";
        me.Set(me.Values);
    }

    void ShowSquad() =>
        squad.Gather(_joinedPlayerList.Select(row =>
            (row.playerName, SoldierLook.Read(row.Player!.Values.GetValueOrDefault(Look) as string), row.Player.IsLocal)));

    void ShowButtons(RoomPlayer? _)
    {
        bool leads = World.Rooms.IsMaster && !isGameStartCountDownRunning, isEnough = _joinedPlayerList.Count >= minPlayerTostartGame;
        playButton.Object.Active = leads && isEnough;
        invites.Enabled = !isEnough;
        fbFriendsInviteButton.Object.Active = arenas.Object.Active = leads;
        state.Object.Active = !isGameStartCountDownRunning;
        state.Term = !World.Rooms.IsMaster ? "UiHostBegins" : isEnough ? "UiReadyToBegin" : "UiInviteFriends";
    }

    void SetMasterReady(bool isReady)
    {
        if (World.Rooms.Current is not { } room || !World.Rooms.IsMaster || !room.Values.ContainsKey(PhotonPropertiesHelper.IsMasterReady)) return;
        room.Values[PhotonPropertiesHelper.IsMasterReady] = isReady;
        room.Set(room.Values);
    }

    /// The master knows what he has chosen before the room does.
    void FollowRoom()
    {
        if (!World.Rooms.IsMaster && Network.SaveRoomProperty()) ShowMatch();
        ShowSquad();
        FollowMaster();
    }

    void FollowMaster()
    {
        if (isGameStartCountDownRunning || !IsMasterPlayerReady()) return;
        isGameStartCountDownRunning = true;
        ShowButtons(null);
        Hub.EnableBackButton(false);
        countdown = Routines.Run(GameStartCountdown(), Life.UntilDestroyed, Object);
    }

    IEnumerator<Wait> GameStartCountdown()
    {
        gameStartingText.Size = CountdownLetters;
        for (int i = countDownTimeBeforeGameStart; i >= 0; i--)
        {
            gameStartingText.Value = $"{StartsIn}{i + 1}";
            yield return Wait.Seconds(1);
        }
        if (World.Rooms.InRoom) OnlineRoad.Instance.OnGameIsGoingToStart();
    }
}
