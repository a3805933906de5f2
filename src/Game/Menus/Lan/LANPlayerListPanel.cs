using Prototype.NetworkLobby;

namespace Ferrowind;

/// The lobby: who is there, what will be played, and for the host the button that begins it.
public sealed class LANPlayerListPanel : Component
{
    const float SecondsBeforePlay = 0.7f, StartFade = 0.5f, LeavingFade = 1;

    /// Seconds between two looks for hosts who have fallen silent.
    public float hostListRefreshRate = 1.5f;

    public LobbyPlayerList playerList = null!;
    public Image selectedMap = null!;
    public Text selectedMapText = null!, roundTime = null!;
    public Button playButton = null!;

    /// What happens next, and who is waited for.
    public LocalizedText state = null!;

    /// The host wants to begin.
    public event Action? onReadyButtonClicked;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static UiManager Panels => UiManager.instance;

    protected override void OnEnable()
    {
        Hub.ManageBackButton();
        Hub.mainMenuHeading.Object.Active = true;
        playerList.changed += ShowState;
        ShowMap();
        playButton.Interactable = false;
        EnableReadyButton();
        ShowState();
    }

    protected override void OnDisable()
    {
        playerList.changed -= ShowState;
        Hub.UnloadResourceImage(selectedMap);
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
            Hub.mainmenuPanels[LanScreens.HubPanel].Active = false;
            DisableThisPanel();
            var leaveLobby = Hub.BackAction;
            Hub.SetBackButtonPressEvent(() => LeaveMatch(leaveLobby), clearAll: true);
        }, DataManager.Instance.temporaryScreen, "");
    }

    static void LeaveMatch(Action? leaveLobby) => StartScreenUIManager.Instance.EnableLoadingScreen(true, null, LeavingFade, LeavingFade, () =>
    {
        leaveLobby?.Invoke();
        Hub.EnableMainUiObjects(true);
    }, DataManager.Instance.temporaryScreen, "");

    void ShowMap()
    {
        if (MapHolder.Instance.maps.Find(map => map.word == Panels.lanGameDataSetPanel.mapName) is not { } map) return;
        Hub.LoadSprite(selectedMap, map.Picture);
        selectedMapText.Value = World.Texts.Translate("Ui" + map.mazeName);
    }

    void ShowState()
    {
        bool isHost = World.Lan.ServerActive, isAlone = playerList.Players.Count < DataManager.Instance.minPlayersToJoinInLan;
        state.Term = !isHost ? "UiHostBegins" : isAlone ? "UiWaitForGuests" : "UiReadyToBegin";
        roundTime.Transform.Parent!.Object.Active = isHost;
        roundTime.Value = $"{StartData.Instance.gameStartData.RoundTime} min";
    }
}
