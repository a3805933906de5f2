namespace Ferrowind;

/// Joins a match to the interface, which outlives it.
public static class MatchHudWiring
{
    const float SecondsBeforePictures = 0.1f;

    public static void Join(GameManager match, Ties ties)
    {
        if (MainMenuManager.Instance.Live() is not { } hub) return;
        var (hud, feats) = (hub.inGamePlayui, InGameEvents.Instance!);
        hub.scoreboardPanel.crateXpBoosterKill = 0;
        hud.OnStartGuns();
        hud.ResetAllCard(0);
        hud.chat.Clear();
        ShowNewRound();
        ties.Join(ShowNewRound, on => GameManager.gameRestart += on, off => GameManager.gameRestart -= off);
        ties.WhenParting(() => hud.chat.Live()?.Clear());
        match.localPlayerSet += () => ShowPlayer(hud);
        match.localPlayerSet += () =>
        {
            if (NetworkManager.Instance.IsQuickJoin && NetworkManager.Instance.GetNumberofPlayerInRoom() == 1) hud.TellThatOthersJoin();
        };
        match.noticeGiven += hud.ShowNotificationBlink;
        match.noticeOver += hud.StopNotificationText;
        match.gateShown += hud.firstMeetings.MeetGate;
        if (CrateManager.Instance is { } crates)
        {
            crates.seen += hud.firstMeetings.MeetCrate;
            crates.opened += hud.firstMeetings.OnCrateOpened;
        }
        match.roomCounted += isAlone =>
        {
            if (isAlone) hud.WaitingForOtherEnable();
            else hud.WaitingForOtherDisable();
        };
        match.winMission += _ => ShowTeamResult(match, hub);
        if (TeamManager.Instance is { } teams) teams.cardsChanged += (own, others) =>
        {
            hud.PlusBlueTeamScore(own);
            hud.PlusRedTeamScore(others);
        };

        match.freezeTimeStart += feats.ResetAllValues;
        match.roundLimitReached += feats.ResetAllValues;
        match.InvokeActionCancelOnDestroy(feats.PreLoadEventSprites, SecondsBeforePictures);
    }

    static void ShowNewRound()
    {
        if (InGamePlayUi.Instance.Live() is not { } hud) return;
        MainMenuManager.Instance.ResetUsageLimits(); // a grenade may have left the hand when the last round was over
        hud.ResetOnGameRestart();
        hud.StopNotificationText();
        hud.ShowKillCount(0);
    }

    static void ShowPlayer(InGamePlayUi hud)
    {
        hud.ShowHealth(false);
        hud.ShowKevlarHealth();
        hud.gunStatus.SetGunAmmoText();
    }

    static void ShowTeamResult(GameManager match, MainMenuManager hub)
    {
        if (GameModeManager.Instance is { HasTeams: true }) hub.JangNuParinamBatavo(match.secondsPlayedInRound);
    }
}
