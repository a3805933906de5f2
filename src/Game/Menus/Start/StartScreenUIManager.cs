namespace Ferrowind;

/// Owns the loading screen behind which scenes change and matches begin. Its object carries the whole interface through all scenes.
public sealed partial class StartScreenUIManager : Component
{
    const int NoSet = -1;
    const float HidingFade = 0.5f;

    static readonly WorldValue<StartScreenUIManager?> instance = new();

    public LoadingPanel loadingPanel = null!;

    /// A lost host is being reported: the loading screen stays when the lobby loads.
    public bool disconnectedFromServerInLan;

    /// Runs once, when the lobby has loaded.
    public Action? onLanLobbySceneLoaded;

    public static StartScreenUIManager Instance => instance.Value!;

    protected override void OnCreate() => Utility.InitializeSingleton(instance, this, dontDestroyOnLoad: true);
    protected override void OnStart() => Scenes.Loaded += OnSceneWasLoaded;
    protected override void OnDisable() => Scenes.Loaded -= OnSceneWasLoaded;

    /// Shows or hides it behind a fade, or at once when both times are 0. When there is nothing to change, only the actions run.
    public void EnableLoadingScreen(bool isEnable, Action? action, float fadeInTime, float fadeOutTime, Action? endAction, int loadingindex, string text)
    {
        if (loadingPanel.Object.ActiveInHierarchy == isEnable)
        {
            action?.Invoke();
            endAction?.Invoke();
        }
        else if (fadeInTime != 0 || fadeOutTime != 0) TransitPanel(Switch, fadeInTime, fadeOutTime, endAction);
        else
        {
            Switch();
            endAction?.Invoke();
        }

        void Switch()
        {
            loadingPanel.loadingSetNo = loadingindex;
            loadingPanel.customText = text;
            loadingPanel.Object.Active = isEnable;
            action?.Invoke();
        }
    }

    public void HideLoadingScreen() => EnableLoadingScreen(false, null, HidingFade, HidingFade, null, NoSet, "");

    /// Fades to black and back over a loading screen that stays.
    public void EnableLoadingScreenForQuickPlay(bool isEnable, Action? action, float fadeInTime, float fadeOutTime, Action? endAction)
    {
        if (isEnable && loadingPanel.Object.ActiveInHierarchy)
        {
            TransitPanel(action, fadeInTime, fadeOutTime, endAction);
            return;
        }
        action?.Invoke();
        endAction?.Invoke();
    }

    public void DisableLodingScreen(float seconds) => Routines.After(seconds, HideLoadingScreen, Life.UntilDestroyed, Object);

    public void TransitPanel(Action? action, float fadeInTime, float fadeOutTime, Action? endAction) =>
        ScreenFader.Instance.StartFadeInOut(fadeInTime, fadeOutTime, null, action, endAction);

    public void SetAudioSettings()
    {
        var settings = DataManager.Instance.Gamedata.gameSettings;
        AudioManager.Instance.MuteCategory(Constants.SFXCategoryName, settings.sfxOn);
        AudioManager.Instance.SetCategoryVolume(Constants.MusicCategoryName, settings.musicVolume / AudioManager.FullVolume);
    }

    public void OnLanLobbySceneLoaded()
    {
        var action = onLanLobbySceneLoaded;
        onLanLobbySceneLoaded = null;
        action?.Invoke();
    }

    void OnSceneWasLoaded(string scene)
    {
        if (scene != Constants.LobbySceneName) return;
        if (!disconnectedFromServerInLan) HideLoadingScreen();
        OnLanLobbySceneLoaded();
    }
}
