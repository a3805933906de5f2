namespace Ferrowind;

/// The time left in the round: red in its last seconds.
public sealed partial class InGamePlayUi
{
    const int LastSeconds = 30;
    const float ColourCycle = 1;

    public Text tMRoundCountDowntext = null!, dMRoundCountDowntext = null!, freezeTimeCountDownText = null!;

    /// Shows the time as soon as it runs.
    public bool turnOnRoundTimeText = true;

    RoutineHandle _roundTimeTextColorBlinker;
    bool _isRoundTimeTextBlinking;

    /// Each second, with what is left.
    public event Action<TimeSpan>? OnUpdateRoundTime
    {
        add => Clock.Updated += value;
        remove => Clock.Updated -= value;
    }

    static RoundClock Clock => RoundClock.Instance;

    Text RoundTimeText => IsTeamMatch ? tMRoundCountDowntext : dMRoundCountDowntext;

    public void StopRoundTimeCountDown() => Clock.Stop();

    /// The display is older than any match, and shows the time of each.
    public void Follow(RoundClock clock)
    {
        clock.Started += ShowRoundTime;
        clock.Updated += left => SetRoundTimeCountDownText((int)left.TotalSeconds);
        clock.Stopped += HideRoundTime;
    }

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

    void ShowRoundTime()
    {
        if (turnOnRoundTimeText) RoundTimeText.Object.Active = true;
        RoundTimeText.Colour = Colour.White;
    }

    /// Who has won still reads, while he cheers, when that was.
    void HideRoundTime()
    {
        StopRoundTimeTextColorBlinker();
        if (GameManager.Instance is { isWonHere: true }) return;
        tMRoundCountDowntext.Object.Active = dMRoundCountDowntext.Object.Active = false;
    }
}
