/*
 * Leaves the round time to Clock, and runs the freeze countdown through UiManager, which gets one
 * callback to write the text and another to hide it.
 */
namespace Ferrowind;

public sealed partial class InGamePlayUi
{
    public TimeSpan remainingTime => Clock.Remaining;
    public void StartRoundTimeCountDown(float timeInSeconds, Action? endAction) => Clock.Start(timeInSeconds, endAction);
    public void UpdateRoundtime(TimeSpan time) => Clock.Tell(time);

    public void StartFreezeTimeCountDown(float time)
    {
        // The text is switched on before the countdown starts writing to it.
        EnableFreezeTimeCountDownText(true);
        UiManager.instance.StartCountDown(time, SetFreezeTimeCountDownText, () => EnableFreezeTimeCountDownText(false));
    }

    public void EnableFreezeTimeCountDownText(bool isEnable) => freezeTimeCountDownText.Object.Active = isEnable;
    public void SetFreezeTimeCountDownText(float value) => Utility.SetTimeInText(value, freezeTimeCountDownText);
}
