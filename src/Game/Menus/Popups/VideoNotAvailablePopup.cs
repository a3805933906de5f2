using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// No card is ready just now: one may try again in a moment.
public sealed class VideoNotAvailablePopup : Component
{
    const float SecondsToWait = 5;

    public Text retryButtontext = null!, timerText = null!;
    public Action? methodRetrySucess;

    RoutineHandle counter;

    public static VideoNotAvailablePopup Build(Transform screen) => Window<VideoNotAvailablePopup>(screen, new(520, 220), (popup, box) =>
    {
        PopupText(box).Value = World.Current.Texts.Translate("UiNoCard");
        var buttons = PopupButtons(box);
        var retry = PressButton(buttons, "UiRetry", new(170, 54), popup.OnRetryButtonClicked, kind: ButtonKind.Primary);
        popup.retryButtontext = retry.Object.GetBelow<Text>(hidden: true)!;
        popup.timerText = Cover(retry.Transform, "Timer", bottom: 4).Headline("", 28, align: TextAlign.Centre);
        PressButton(buttons, "UiLeave", new(170, 54), popup.OnLeaveButtonClicked).GoesBack();
    }, waits: false);

    /// Gives the reward to who watches a card, at once or when the next one is ready. The tag names the place.
    public void WatchOrRetry(Action reward, string tag) => HeyzapAdManager.Instance.ViewRewardBasedVideo(reward, () => OpenVideoNotAvailablePopup(() =>
    {
        reward();
        OnLeaveButtonClicked();
    }), false, tag);

    public void OpenVideoNotAvailablePopup(Action? afterRetrySucess)
    {
        ShowTimer(false);
        Object.Active = true;
        methodRetrySucess = afterRetrySucess;
    }

    public void OnLeaveButtonClicked() => Object.Active = false;

    public void OnRetryButtonClicked() =>
        HeyzapAdManager.Instance.ViewRewardBasedVideo(methodRetrySucess, () => RetryCounterStart(SecondsToWait), true, "Retry");

    public void RetryCounterStart(float seconds)
    {
        Routines.Stop(counter);
        counter = RunHere(CountDown(seconds));
    }

    protected override void OnDisable() => methodRetrySucess = null;

    IEnumerator<Wait> CountDown(float seconds)
    {
        ShowTimer(true);
        for (float left = seconds - Time.Delta; left > 0; left -= Time.Delta)
        {
            timerText.Value = $"0{(int)left}";
            yield return Wait.NextFrame;
        }
        ShowTimer(false);
    }

    void ShowTimer(bool isRunning)
    {
        retryButtontext.Object.Active = !isRunning;
        timerText.Object.Active = isRunning;
    }
}
