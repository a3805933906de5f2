namespace Ferrowind;

/// After a while the next round begins on the same map.
public sealed partial class ScoreboardPanel
{
    const int FullWait = -1;
    const float FadeToBlack = 0.2f, Blackness = 1, FadeBack = 0.2f;

    /// Its parent is the caption around it.
    public Text gameRestartText = null!;

    Tween? restartLtDescr;
    int secondsShown;

    public void StartRestartCountDown(int timeRemaining)
    {
        StopRestartCountDown();
        int seconds = timeRemaining == FullWait ? DataManager.Instance.timeToWaitAfterRoundLimitReached : timeRemaining;
        ShowRestartCaption(true);
        restartLtDescr = UiManager.instance.StartCountDown(seconds, SetRestartInTimeText, EndCountDown);
    }

    public void StopRestartCountDown()
    {
        restartLtDescr?.Cancel();
        restartLtDescr = null;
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

    public void OnGameRestart()
    {
        MainMenuManager.Instance.mainMenuHeading.Object.Active = false;
        StopRestartCountDown();
        Object.Active = false;
    }

    public void AdOpened() => restartLtDescr?.Pause();
    public void AdClosed() => restartLtDescr?.Resume();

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
