namespace Ferrowind;

/// Leads through the logo scene: the questions of the first start, the loading screen, and on to the menu.
public sealed class LogoVideoPlayer : Component
{
    const float SecondsOfLogo = 1, SecondsBeforeMenu = 0.5f;
    const string FirstRunPreference = "languageSelected", SetPreference = "loadingIndexOnFirstScreen";

    public LoadingPanel loadingScreen = null!;

    /// Inactive until it is time for the menu.
    public SceneObject internetTime = null!;
    public SceneObject languageSelectionBox = null!, alreadyRunningPopup = null!;

    /// With which set the menu continues the loading screen of the logo scene.
    public static int LoadingSetOfFirstScreens => World.Current.Preferences.GetInt(SetPreference, 1);

    protected override void OnStart() => this.InvokeAction(Begin, SecondsOfLogo);

    public static void RememberFirstRun() => World.Current.Preferences.Set(FirstRunPreference, 1);

    public void DecideLoadingScreen()
    {
        int set = DataManager.Instance.permanentScreen;
        World.Preferences.Set(SetPreference, set);
        loadingScreen.loadingSetNo = set;
        loadingScreen.Object.Active = true;
        this.InvokeAction(GetTime, SecondsBeforeMenu);
    }

    public void GetTime() => internetTime.Active = true;

    /// Whoever has played before comes to the menu at once.
    public void AskNewPlayer()
    {
        if (World.Preferences.GetInt(FirstRunPreference) != 0) DecideLoadingScreen();
        else languageSelectionBox.Active = true;
    }

    void Begin()
    {
        if (World.Saves.IsSecondPlayer) alreadyRunningPopup.Active = true;
        else AskNewPlayer();
    }
}
