using Prototype.NetworkLobby;

namespace Ferrowind;

/// The entrance to games in the local network: one hosts, or looks for a host.
public sealed class LANCreateJoinPanel : Component
{
    public const float FadeIn = 0.1f, FadeOut = 0.5f;
    public const string Background = "UI/BG1";
    const float LoadingFade = 0.5f, SecondsBeforeHiding = 1, SecondsBeforeReason = 2;
    const string Mode = "DeathMatch";

    public Image bgImage = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static UiManager Panels => UiManager.instance;
    static StartScreenUIManager Screen => StartScreenUIManager.Instance;
    static MyNetworkDiscovery Discovery => LobbyManager.s_Singleton!.discovery;

    protected override void OnEnable()
    {
        Hub.inGamePlayui.StopRoundTimeCountDown();
        Hub.FetchRemoteValues();
        GameModeManager.Instance?.UsingNetwork(true);
        bgImage.Load(Background);
        Hub.mainMenuHeading.Object.Active = true;
    }

    public void EnableInUi()
    {
        Hub.SetBackButtonPressEvent(ReturnToMenu, clearAll: true);
        Hub.mainmenuPanels[LanScreens.HubPanel].Active = true;
        Object.Active = true;
        Hub.EnableBackButton(true);
    }

    public void DisableInUi() => Object.Active = false;

    /// Hosts a game.
    public void OnPrivateButtonClicked()
    {
        if (InternetConnectionChecker.Instance.IsInLan) Leave(OpenSetup);
        else StartGameUI.Instance.ShowInternetPopup(null, autoInit: false, enableExit: false, Constants.TWIFI);

        void OpenSetup()
        {
            Session.Instance.gametype = GameModeManager.GetGameModeBy(Mode);
            GameModeManager.Instance?.SetGameMode(Mode);
            Panels.lanGameDataSetPanel.EnableInUi();
        }
    }

    /// Looks for games to join.
    public void OnJoinButtonClicked()
    {
        if (InternetConnectionChecker.Instance.IsInLan) Leave(OpenHosts);
        else StartGameUI.Instance.ShowInternetPopup(null, autoInit: false, enableExit: false, Constants.showInternetDefualt);

        void OpenHosts()
        {
            Panels.lanJoinGamePanel.EnableInUi();
            Hub.SetBackButtonPressEvent(Discovery.StopBroadcastOrReceiving, clearAll: false);
            Panels.lanJoinGamePanel.EnableHostList();
            Discovery.StopBroadcastOrReceiving();
            Discovery.StartReceivingBroadcast();
        }
    }

    /// Brings who has lost his host back here, and says why.
    public void OnClientDisconnected()
    {
        int permanent = DataManager.Instance.permanentScreen;
        if (Scenes.ActiveName == Constants.LobbySceneName)
        {
            Screen.EnableLoadingScreen(true, null, LoadingFade, LoadingFade, () =>
            {
                EnableLanPanels();
                this.InvokeAction(DisableLoadingScreen, SecondsBeforeReason);
            }, permanent, "");
            return;
        }
        Screen.disconnectedFromServerInLan = true;
        Scenes.Loaded += SceneChangedOnDisconnection;
        Screen.EnableLoadingScreen(true, null, 0, 0, null, permanent, "");
        ScreenFader.Instance.StartFadeInOut(0, LoadingFade, null, null, EnableLanPanels);
    }

    /// Whatever the player did, he is here again.
    public void EnableLanPanels() => Hub.ComeBack(EnableInUi);

    public void DisableLoadingScreen()
    {
        Pages.Instance.Clear();
        Screen.HideLoadingScreen();
        Screen.disconnectedFromServerInLan = false;
        Hub.ResetUsageLimits();
        Hub.errorPopup.OpenErrorPopup(LobbyManager.s_Singleton!.reasonOfEnd);
    }

    void SceneChangedOnDisconnection(string scene)
    {
        Scenes.Loaded -= SceneChangedOnDisconnection;
        if (scene == Constants.LobbySceneName) this.InvokeAction(DisableLoadingScreen, SecondsBeforeReason);
    }

    /// Who has pressed "back" or the other button meanwhile is no longer here.
    void Leave(Action open) => ScreenFader.Instance.StartFadeInOut(FadeIn, FadeOut, null, () =>
    {
        if (!Object.Active) return;
        DisableInUi();
        open();
    });

    void ReturnToMenu()
    {
        bool isFromMission = Hub.isFromMission;
        Hub.EnableInUi();
        DisableInUi();
        Scenes.Loaded += ShowMenu;
        Utility.LoadScene(Constants.MainMenuSceneName, false);

        void ShowMenu(string scene)
        {
            Scenes.Loaded -= ShowMenu;
            if (scene != Constants.MainMenuSceneName) return;
            bool isForBattle = isFromMission || Hub.missionPanelUi.Object.Active;
            Screen.EnableLoadingScreen(true, isForBattle ? Hub.OnBatteleButtonPressed : null, LoadingFade, LoadingFade, null,
                DataManager.Instance.permanentScreen, "");
            Screen.DisableLodingScreen(SecondsBeforeHiding);
        }
    }
}
