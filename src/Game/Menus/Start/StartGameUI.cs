namespace Ferrowind;

/// Opens the menu behind its loading screen, once; all later returns to the menu are the hub's.
public sealed partial class StartGameUI : Component
{
    const float SecondsBeforeWiring = 0.5f;

    static readonly WorldValue<StartGameUI?> instance = new();

    public NoInternetPopup noInternetPopup = null!;

    /// Begins with the first menu or match, which it needs.
    public MissionsManager missionsManager = null!;

    /// The menu was opened.
    bool _once;

    public static StartGameUI Instance => instance.Value!;

    static MainMenuManager Hub => UiManager.instance.mainmenu;

    bool BeginsInMenu => Scenes.ActiveName == Constants.MainMenuSceneName;

    /// Who begins in a match has a menu all the same, but doesn't see it yet.
    protected override void OnCreate()
    {
        instance.Value ??= this;
        World.Device.StaysAwake = true; // who waits for others, or watches them, touches nothing
        if (!BeginsInMenu) Hub.Object.Active = false;
    }

    protected override void OnStart()
    {
        if (BeginsInMenu) DecideLoadingScreen();
        else
        {
            _once = true;
            missionsManager.Object.Active = true;
            Hub.BeginInMatch();
            StartScreenUIManager.Instance.SetAudioSettings();
            RegisterUiEvents();
        }
    }

    public void DecideLoadingScreen()
    {
        LoadingPanel.RepeatPermanentTip();
        StartScreenUIManager.Instance.EnableLoadingScreen(true, null, 0, 0, null, LogoVideoPlayer.LoadingSetOfFirstScreens, "");
        AppStartProcess(true);
    }

    public void ProcessAfterFirstLoadingScreen() => AppStartProcess(true);

    public void AppStartProcess(bool internetConnected)
    {
        if (internetConnected) UpdateChecker.Instance.CheckForUpdatedVersion();
        else ShowInternetPopup(null, true, false, Constants.showInternetDefualt);
    }

    public void EnableMainUI()
    {
        if (!_once)
        {
            _once = true;
            Hub.EnableInUi();
            Hub.mainMenuHeading.Object.Active = true;
            this.InvokeAction(RegisterUiEvents, SecondsBeforeWiring);
            StartScreenUIManager.Instance.SetAudioSettings();
            missionsManager.Object.Active = true;
        }
        if (!Hub.missionPanelUi.Object.ActiveInHierarchy) return;
        Hub.missionPanelUi.DisableInUi();
        Hub.EnableInUi();
        Hub.uiCameraController.Live()?.SwitchedToDashboard();
    }

    public void RegisterUiEvents() => StartScreenUIManager.Instance.Object.Get<StartScreenUIEventRegister>()!.LateStartMethod();

    public void EnableLoadingScreen(bool enable, Action? action, float fadeInTime, float fadeOutTime) =>
        StartScreenUIManager.Instance.EnableLoadingScreen(enable, action, fadeInTime, fadeOutTime, null, DataManager.Instance.permanentScreen, "");

    /// The first one who asks for it wins. With autoInit a retry begins the start-up check anew.
    public void ShowInternetPopup(Action? retryAction, bool autoInit, bool enableExit, string textMessage)
    {
        if (noInternetPopup.Object.ActiveInHierarchy) return;
        if (autoInit) retryAction += ProcessAfterFirstLoadingScreen;
        noInternetPopup.SetTextMessage(textMessage, false, !enableExit, enableExit, retryAction);
        noInternetPopup.Object.Active = true;
    }

    public void OnExitButtonClicked() => World.Device.Quit();
}
