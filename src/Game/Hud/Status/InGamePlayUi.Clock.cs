namespace Ferrowind;

/// The time left in the round. It follows the computer's clock: a picture that stalls doesn't make a round longer.
public sealed partial class InGamePlayUi
{
    const int LastSeconds = 30;
    const float ColourCycle = 1;

    public Text tMRoundCountDowntext = null!, dMRoundCountDowntext = null!, freezeTimeCountDownText = null!;

    /// Shows the time as soon as it runs.
    public bool turnOnRoundTimeText = true;

    RoutineHandle countdown, _roundTimeTextColorBlinker;
    bool _isRoundTimeTextBlinking;

    /// Each second, with what is left.
    public event Action<TimeSpan>? OnUpdateRoundTime;

    /// Nothing once the round is over.
    public TimeSpan remainingTime { get; private set; }

    Text RoundTimeText => IsTeamMatch ? tMRoundCountDowntext : dMRoundCountDowntext;

    public void StartRoundTimeCountDown(float timeInSeconds, Action? endAction)
    {
        StopRoundTimeCountDown();
        countdown = Routines.Run(CountDown((int)timeInSeconds, endAction), Life.UntilDestroyed, Object);
    }

    public void StopRoundTimeCountDown()
    {
        Routines.Stop(countdown);
        StopRoundTimeTextColorBlinker();
        tMRoundCountDowntext.Object.Active = dMRoundCountDowntext.Object.Active = false;
    }

    public void UpdateRoundtime(TimeSpan time) => OnUpdateRoundTime?.Invoke(time);

    public void SetRoundTimeCountDownText(int value) => Utility.SetTimeInText(value, RoundTimeText, CheckRoundTimer);

    public void CheckRoundTimer(int minutes, int seconds)
    {
        if (minutes == 0 && seconds <= LastSeconds) StartRoundTimeTextColorBlinker();
    }

    public void StartRoundTimeTextColorBlinker()
    {
        if (_isRoundTimeTextBlinking) return;
        _isRoundTimeTextBlinking = true;
        _roundTimeTextColorBlinker = StartBlinkColorOfText(RoundTimeText, Colour.White, Skin.Red, ColourCycle);
    }

    public void StopRoundTimeTextColorBlinker()
    {
        Routines.Stop(_roundTimeTextColorBlinker);
        Tweens.CancelAll(RoundTimeText.Object);
        _isRoundTimeTextBlinking = false;
    }

    public RoutineHandle StartBlinkColorOfText(Text text, Colour fromColor, Colour toColor, float cycleTime) =>
        Routines.Run(Utility.BlinkColorOfText(text, fromColor, toColor, cycleTime), Life.UntilDestroyed, Object);

    // ---- Before it, nobody can be hurt

    public void StartFreezeTimeCountDown(float time)
    {
        EnableFreezeTimeCountDownText(true);
        UiManager.instance.StartCountDown(time, SetFreezeTimeCountDownText, () => EnableFreezeTimeCountDownText(false));
    }

    public void EnableFreezeTimeCountDownText(bool isEnable) => freezeTimeCountDownText.Object.Active = isEnable;
    public void SetFreezeTimeCountDownText(float value) => Utility.SetTimeInText(value, freezeTimeCountDownText);

    IEnumerator<Wait> CountDown(int seconds, Action? endAction)
    {
        var (text, end) = (RoundTimeText, Time.LocalNow.AddSeconds(seconds));
        if (turnOnRoundTimeText) text.Object.Active = true;
        text.Colour = Colour.White;
        for (var left = Left(end); left > TimeSpan.Zero; left = Left(end))
        {
            remainingTime = left;
            SetRoundTimeCountDownText((int)left.TotalSeconds);
            UpdateRoundtime(left);
            yield return Wait.Seconds(1);
        }
        text.Object.Active = false;
        StopRoundTimeTextColorBlinker();
        remainingTime = TimeSpan.Zero;
        endAction?.Invoke();
    }

    /// A little has always passed, so that five minutes begin with 04:59.
    TimeSpan Left(DateTime end) => end - Time.LocalNow - TimeSpan.FromTicks(1);
}
