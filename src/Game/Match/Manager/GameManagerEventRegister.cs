namespace Ferrowind;

/// Joins a map's match to the interface, which is older than the match and outlives it.
public sealed class GameManagerEventRegister : Component
{
    const float SecondsBeforeJoining = 1;

    [NotCopied] GameManager? match;

    protected override void OnStart()
    {
        if (GameManager.Instance is { } running)
        {
            MatchHudWiring.Join(running);
            if (UiManager.instance.Live() is { } panels) running.localPlayerSet += panels.lanPlayerListPanel.DisableThisPanel;
        }
        RunHere(Register());
    }

    /// The interface must forget a match that has ended, whatever became of its manager.
    protected override void OnDestroy()
    {
        MatchHudWiring.Part();
        if (match is null) return;
        RoundClock.Instance.Updated -= match.RoundTimeUpdated;
        if (MainMenuManager.Instance.Live() is not { } hub) return;
        GameManager.gameRestart -= hub.scoreboardPanel.OnGameRestart;
        GameManager.gameRestart -= hub.inGamePlayui.OnGameRestart;
        var settings = hub.mainMenuHeading.settingsPanel;
        settings.autoFirePropertyChanged -= match.OnAutoFirePropertyChanged;
        settings.sfxSettingsChanged -= match.OnSfxChanged;
    }

    /// Each new match manager begins without listeners, so this comes a little later.
    IEnumerator<Wait> Register()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(SecondsBeforeJoining);
        match = GameManager.Instance;
        if (match == null) yield break;
        RoundClock.Instance.Updated += match.RoundTimeUpdated;
        if (MainMenuManager.Instance.Live() is not { } hub) yield break;
        GameManager.gameRestart += hub.scoreboardPanel.OnGameRestart;
        GameManager.gameRestart += hub.inGamePlayui.OnGameRestart;
        match.roundLimitReached += hub.inGamePlayui.respawningUiPanel.OnRoundLimitReachedAndRoundCompleted;
        match.roundLimitReached += hub.inGamePlayui.OnRoundLimitReachedAndRoundCompleted;
        match.winMission += hub.IsWonMission;
        var settings = hub.mainMenuHeading.settingsPanel;
        settings.autoFirePropertyChanged += match.OnAutoFirePropertyChanged;
        settings.sfxSettingsChanged += match.OnSfxChanged;
    }
}
