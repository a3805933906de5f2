/*
 * Changes alpha and colour over time with routines, which do nothing until they are run. Fades of
 * groups and graphics go through Fade, which is given a way to read and to write the alpha.
 * FadeUiGroup and FadeInUiGroup run the routine in the group's world; the other public methods
 * leave that to the caller.
 */
namespace Ferrowind;

public static partial class Utility
{
    /// <summary>
    /// Keeps a tween from meeting the next one on the same target.
    /// </summary>
    const float PauseAfterTween = 0.1f;

    public static void FadeUiGroup(CanvasGroup group, float targetAlpha, float time, Action? startAction = null, Action? endAction = null) =>
        group.World.Routines.Run(FadeCanvasGroup(group, targetAlpha, time, startAction, endAction));

    /// <summary>
    /// The caller's start action already finds the group active.
    /// </summary>
    public static void FadeInUiGroup(CanvasGroup group, float time, Action? startAction = null, Action? endAction = null) =>
        FadeUiGroup(group, 1, time, () => { group.Object.Active = true; startAction?.Invoke(); }, endAction);

    public static IEnumerator<Wait> FadeCanvasGroup(CanvasGroup group, float targetAlpha, float time, Action? startAction = null, Action? endAction = null) =>
        Fade(group.World, () => group.Alpha, alpha => group.Alpha = alpha, targetAlpha, time, startAction, endAction);

    public static IEnumerator<Wait> ChangeAlpha(Graphic graphic, float target, float time, Action? actionAfterComplete = null) =>
        Fade(graphic.World, () => graphic.Colour.A, alpha => graphic.Colour = graphic.Colour.WithAlpha(alpha), target, time, null, actionAfterComplete);

    /// Without a number of blinks it never ends.
    public static IEnumerator<Wait> BlinkText(Text text, float singleBlinkTime, int noOfBlinks)
    {
        text.Object.Active = true;
        for (float blinks = 0; noOfBlinks == 0 || blinks < noOfBlinks; blinks += text.World.Time.Delta / singleBlinkTime)
        {
            // At 0, 0.25, 0.5 and 0.75 of a blink the alpha is 0, 0.5, 1 and 0.5.
            text.Colour = text.Colour.WithAlpha(1 - MathF.Abs(1 - blinks % 1 * 2));
            yield return Wait.NextFrame;
        }
        text.Object.Active = false;
    }

    /// <summary>
    /// Never ends by itself. With a cycleTime of 1, there and back takes 1.2 seconds, pauses
    /// included.
    /// </summary>
    public static IEnumerator<Wait> BlinkColorOfText(Text text, Colour fromColor, Colour toColor, float cycleTime)
    {
        for (bool there = true; ; there = !there)
        {
            text.World.Tweens.Colour(text, there ? toColor : fromColor, cycleTime / 2);
            yield return Wait.Seconds(cycleTime / 2 + PauseAfterTween);
        }
    }

    /// The last step lies just short of the target; panels that fade out are hidden by then.
    static IEnumerator<Wait> Fade(World world, Func<float> get, Action<float> set, float target, float time, Action? startAction, Action? endAction)
    {
        // Read before the start action, so an alpha set there doesn't move the start.
        float start = get();
        startAction?.Invoke();
        // A time of 0 adds 1 at once, which avoids dividing by it and ends the loop after one
        // frame.
        for (float t = 0; t < 1; t += time > 0 ? world.Time.Delta / time : 1)
        {
            set(FastImplementations.Lerp(start, target, t));
            yield return Wait.NextFrame;
        }
        // Not reached when the routine is stopped early.
        endAction?.Invoke();
    }
}
