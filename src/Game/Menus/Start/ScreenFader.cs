namespace Ferrowind;

/// A black sheet over everything, behind which one screen takes the place of another.
public sealed partial class ScreenFader : Component
{
    static readonly WorldValue<ScreenFader?> instance = new();

    public Image fadeInOutImage = null!;

    Tween? _fadeInLtDescr, _fadeOutLtDescr;
    Action? _fadeInStartAction, _fadeInCompleteAction, _fadeOutCompleteAction;
    int cycles;

    /// Every scene with an interface has one.
    public static ScreenFader Instance => instance.Value!;

    protected override void OnCreate() => instance.Value ??= this;

    public Tween FadeIn(float time, Action? startAction, Action? endAction) => Fade(1, time).OnEnd(() => endAction?.Invoke()).OnStart(() =>
    {
        fadeInOutImage.Object.Active = true;
        startAction?.Invoke();
    });

    public Tween Fadeout(float time, Action? startAction, Action? endAction) => Fade(0, time).OnStart(() => startAction?.Invoke()).OnEnd(() =>
    {
        try { endAction?.Invoke(); }
        finally { fadeInOutImage.Object.Active = false; }
    });

    /// To black, where the middle action changes the screen unseen, and back. When a cycle runs already, this one takes over
    /// from where the light is, and does what the other still owes.
    public void StartFadeInOut(float fadeInTime, float fadeOutTime, Action? startAction = null, Action? midAction = null, Action? endAction = null)
    {
        _fadeInLtDescr?.Cancel();
        _fadeOutLtDescr?.Cancel();
        SetActionValues(startAction, midAction, endAction);
        int cycle = ++cycles;
        _fadeInLtDescr = FadeIn(fadeInTime, () => RunOnce(ref _fadeInStartAction), () =>
        {
            try { RunOnce(ref _fadeInCompleteAction); }
            finally
            {
                if (cycle == cycles) _fadeOutLtDescr = Fadeout(fadeOutTime, null, () => RunOnce(ref _fadeOutCompleteAction));
            }
        });
    }

    public void SetActionValues(Action? startAction, Action? midAction, Action? endAction)
    {
        _fadeInStartAction += startAction;
        _fadeInCompleteAction += midAction;
        _fadeOutCompleteAction += endAction;
    }

    Tween Fade(float alpha, float time) => Tweens.Alpha(fadeInOutImage, alpha, time).Ease(Ease.QuadIn);

    void SetAlpha(float alpha) => fadeInOutImage.Colour = fadeInOutImage.Colour.WithAlpha(alpha);

    /// Emptied first: an action may begin the next cycle.
    static void RunOnce(ref Action? actions)
    {
        var due = actions;
        actions = null;
        due?.Invoke();
    }
}
