namespace Ferrowind;

/// After a while the next round begins on the same map. After two team matches one goes back to the menu.
public sealed partial class ScoreboardPanel
{
    const int FullWait = -1, ShortWait = 10;
    const float FadeToBlack = 0.2f, Blackness = 1, FadeBack = 0.2f, SecondsBeforeShortCheck = 2;

    /// Its parent is the caption around it.
    public Text gameRestartText = null!;
    public Button playAgainButton = null!;
    public DidNotClaimBonusPopup didNotClaimBonusPopup = null!;

    Tween? restartLtDescr;
    RoutineHandle playAgainCheck;
    int secondsShown;

    public void StartRestartCountDown(int timeRemaining)
    {
        StopRestartCountDown();
        var rules = DataManager.Instance;
        int seconds = timeRemaining == FullWait ? rules.timeToWaitAfterRoundLimitReached : Math.Max(0, timeRemaining);
        ShowRestartCaption(true);
        restartLtDescr = UiManager.instance.StartCountDown(seconds, SetRestartInTimeText, EndCountDown);
        playAgainCheck =
            this.InvokeActionCancelOnDestroy(ShowPlayAgainButton, seconds <= ShortWait ? SecondsBeforeShortCheck : rules.timeToWaitScoreToBonusLimitReached);
    }

    public void StopRestartCountDown()
    {
        restartLtDescr?.Cancel();
        restartLtDescr = null;
        Routines.Stop(playAgainCheck);
    }

    public void SetRestartInTimeText(float value)
    {
        if ((int)value != secondsShown) Utility.SetTimeInText(secondsShown = (int)value, gameRestartText);
    }

    public void OnCountDownCompleted()
    {
        ShowRestartCaption(false);
        restartLtDescr = null;
        GameManager.Instance?.RestartRoundAgain();
    }

    /// No round follows, and the reward is doubled elsewhere.
    public void TutorialInScoreboard()
    {
        StopRestartCountDown();
        ShowRestartCaption(false);
        twoXClaimButton.Object.Active = false;
    }

    public void OnGameRestart()
    {
        MainMenuManager.Instance.mainMenuHeading.Object.Active = false;
        StopRestartCountDown();
        Object.Active = false;
    }

    /// Who has not doubled the reward is asked once more before he leaves.
    public void PlayAgainButtonClicked()
    {
        if (didNotClaimBonus) didNotClaimBonusPopup.Object.Active = true;
        else InGamePlayUi.Instance.OnDisconnectButton();
    }

    public void AdOpened() => restartLtDescr?.Pause();
    public void AdClosed() => restartLtDescr?.Resume();

    /// Who has finished his mission may fetch his reward at once.
    void ShowPlayAgainButton()
    {
        if (World.Rooms.Connected ? !HasLeftRoom() : !HasPlayedTeams()) return;
        playAgainButton.Object.Active = true;
        StopRestartCountDown();
        ShowRestartCaption(false);
    }

    static bool HasPlayedTeams()
    {
        var hub = MainMenuManager.Instance;
        bool isMissionDone = MissionsManager.Instance is { IsRewardOwed: true };
        if (!IsTeamMatch || !isMissionDone && hub.teamRoundPlayed < DataManager.Instance.continousRoundsInQuickPlay) return false;
        hub.teamRoundPlayed = 0;
        return true;
    }

    /// Online the game moves on to other players; among friends the match goes on.
    static bool HasLeftRoom()
    {
        if (!NetworkManager.Instance.IsQuickJoin || GameManager.Instance is { isLastRound: false }) return false;
        NetworkManager.Instance.LeaveRoom(null);
        return true;
    }

    void EndCountDown()
    {
        restartLtDescr = null;
        ScreenFader.Instance.FadeIn(FadeToBlack, null, () =>
        {
            OnCountDownCompleted();
            Routines.After(Blackness, () => ScreenFader.Instance.Fadeout(FadeBack, null, null));
        });
    }

    void ShowRestartCaption(bool shows) => gameRestartText.Transform.Parent!.Object.Active = shows;
}
