using Prototype.NetworkLobby;

namespace Ferrowind;

/// The lobby of a local game, whose host begins the match.
public sealed class LANPlayerListPanel : LobbyPanel
{
    const float SecondsBeforePlay = 0.7f, StartFade = 0.5f, LeavingFade = 1;

    /// Seconds between two looks for hosts who have fallen silent.
    public float hostListRefreshRate = 1.5f;

    public LobbyPlayerList playerList = null!;

    /// The host wants to begin.
    public event Action? onReadyButtonClicked;

    /// A guest learns it from his host.
    bool knowsRoundTime;

    protected override void OnEnable()
    {
        Hub.ManageBackButton();
        Hub.mainMenuHeading.Object.Active = true;
        playerList.changed += ShowState;
        if (LobbyManager.s_Singleton is { } lobby) lobby.gameStartDataReceived += ShowHostsMatch;
        knowsRoundTime = World.Lan.ServerActive;
        ShowMatch();
        playButton.Interactable = false;
        EnableReadyButton();
        ShowState();
    }

    protected override void OnDisable()
    {
        playerList.changed -= ShowState;
        if (LobbyManager.s_Singleton.Live() is { } lobby) lobby.gameStartDataReceived -= ShowHostsMatch;
    }

    public void EnableInUi()
    {
        SetBackButtonEvent(clearAll: true);
        Object.Active = true;
    }

    public void SetBackButtonEvent(bool clearAll) => Hub.SetBackButtonPressEvent(DisableInUi, clearAll);

    public void DisableInUi()
    {
        Panels.lanCreateJoinPanel.EnableInUi();
        DisableThisPanel();
    }

    public void DisableThisPanel() => Object.Active = false;

    /// Only the host can begin, and not by a second click on what was there before.
    public void EnableReadyButton()
    {
        playButton.Object.Active = World.Lan.ServerActive;
        this.InvokeActionCancelOnDestroy(() => playButton.Interactable = true, SecondsBeforePlay);
    }

    public override void OnPlayButtonClicked() => OnJoinedButtonClicked();
    public void OnJoinedButtonClicked() => OnReadyButtonClickedInvoker(EnableReadyButton);

    public void OnReadyButtonClickedInvoker(Action? followUp)
    {
        if (onReadyButtonClicked == null) return;
        onReadyButtonClicked();
        followUp?.Invoke();
    }

    /// The action takes all to the arena, once the loading screen hides the lobby.
    public void OnGameIsGoingToStart(Action? action)
    {
        var screen = StartScreenUIManager.Instance;
        screen.loadingPanel.place = Session.Instance.Mazename;
        screen.EnableLoadingScreen(true, null, StartFade, StartFade, () =>
        {
            if (!Object.Active)
            {
                screen.HideLoadingScreen(); // he has gone back at the last moment
                return;
            }
            action?.Invoke();
            Hub.EnableMainUiObjects(false);
            var leaveLobby = Hub.BackAction;
            Hub.SetBackButtonPressEvent(() => LeaveMatch(leaveLobby), clearAll: true);
        }, DataManager.Instance.temporaryScreen, "");
    }

    static void LeaveMatch(Action? leaveLobby) =>
        StartScreenUIManager.Instance.EnableLoadingScreen(true, null, LeavingFade, LeavingFade, () => Hub.ComeBack(leaveLobby),
            DataManager.Instance.temporaryScreen, "");

    void ShowState()
    {
        bool isHost = World.Lan.ServerActive, isAlone = playerList.Players.Count < DataManager.Instance.minPlayersToJoinInLan;
        state.Term = !isHost ? "UiHostBegins" : isAlone ? "UiWaitForGuests" : "UiReadyToBegin";
        roundTime.Transform.Parent!.Object.Active = knowsRoundTime;
        squad.Gather(playerList.Players.Select(player => (player.playerNameText, player.Look, player.IsLocalPlayer)));
    }

    void ShowHostsMatch(string data)
    {
        knowsRoundTime = true;
        ShowMatch();
        ShowState();
    }
}
