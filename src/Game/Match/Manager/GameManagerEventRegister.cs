namespace Ferrowind;

/// Joins a map's match to the interface, which is older than the match and outlives it.
public sealed class GameManagerEventRegister : Component
{
    const float SecondsBeforeJoining = 1;

    [NotCopied] readonly Ties ties = new();

    protected override void OnStart()
    {
        if (GameManager.Instance is { } match)
        {
            MatchHudWiring.Join(match, ties);
            MatchMissions.Join(match, ties);
            if (UiManager.instance.Live() is { } panels) match.localPlayerSet += panels.lanPlayerListPanel.DisableThisPanel;
        }
        RunHere(Register());
    }

    /// The interface must forget a match that has ended, whatever became of its manager.
    protected override void OnDestroy() => ties.Part();

    /// Each new match manager begins without listeners, so this comes a little later.
    IEnumerator<Wait> Register()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(SecondsBeforeJoining);
        if (GameManager.Instance is not { } match) yield break;
        var clock = RoundClock.Instance;
        ties.Join(match.RoundTimeUpdated, on => clock.Updated += on, off => clock.Updated -= off);
        if (MainMenuManager.Instance.Live() is not { } hub) yield break;
        var (hud, settings) = (hub.inGamePlayui, hub.mainMenuHeading.settingsPanel);
        ties.Join(hub.scoreboardPanel.OnGameRestart, on => GameManager.gameRestart += on, off => GameManager.gameRestart -= off);
        ties.Join(hud.OnGameRestart, on => GameManager.gameRestart += on, off => GameManager.gameRestart -= off);
        match.roundLimitReached += hud.respawningUiPanel.OnRoundLimitReachedAndRoundCompleted;
        match.roundLimitReached += hud.OnRoundLimitReachedAndRoundCompleted;
        match.winMission += hub.IsWonMission;
        ties.Join(match.OnAutoFirePropertyChanged, on => settings.autoFirePropertyChanged += on, off => settings.autoFirePropertyChanged -= off);
        ties.Join(match.OnSfxChanged, on => settings.sfxSettingsChanged += on, off => settings.sfxSettingsChanged -= off);
    }
}
