namespace Ferrowind;

/// Joins a map's match to the interface, which is older than the match and outlives it.
public sealed class GameManagerEventRegister : Component
{
    const float SecondsBeforeJoining = 1;

    [NotCopied] GameManager? match;

    static SettingScript Settings => MainMenuManager.Instance.mainMenuHeading.settingsPanel;

    protected override void OnStart() => RunHere(Register());

    /// The interface must forget a match that has ended, whatever became of its manager.
    protected override void OnDestroy()
    {
        if (match is null || MainMenuManager.Instance == null) return;
        Settings.autoFirePropertyChanged -= match.OnAutoFirePropertyChanged;
        Settings.sfxSettingsChanged -= match.OnSfxChanged;
    }

    /// Each new match manager begins without listeners, so this comes a little later.
    IEnumerator<Wait> Register()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(SecondsBeforeJoining);
        match = GameManager.Instance;
        if (match == null) yield break;
        Settings.autoFirePropertyChanged += match.OnAutoFirePropertyChanged;
        Settings.sfxSettingsChanged += match.OnSfxChanged;
    }
}
