/*
 * Grows and shrinks panels with scale tweens, and lets a rectangle pulse. The caller's actions run
 * at the start and when the tween ends.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static void EnablePanelInUiByScale(SceneObject panel, Action? onStartAction, Action? onCompleteAction, float time, Ease easeType)
    {
        // Shrunk before it shows, or it could flash at its old size.
        panel.Transform.LocalScale = Vector3.Zero;
        panel.Active = true;
        onStartAction?.Invoke();
        panel.World.Tweens.Scale(panel.Transform, Vector3.One, time).Ease(easeType).OnEnd(() => onCompleteAction?.Invoke());
    }

    public static void DisablePanelFromUIByScale(SceneObject panel, Action? onStartAction, Action? onCompleteAction, float time, Ease easeType)
    {
        onStartAction?.Invoke();
        // Starts from the present scale, so a half-grown panel shrinks from there.
        panel.World.Tweens.Scale(panel.Transform, Vector3.Zero, time).Ease(easeType).OnEnd(() =>
        {
            // Hidden before the action runs, so that the action may show it again.
            panel.Active = false;
            onCompleteAction?.Invoke();
        });
    }

    public static IEnumerator<Wait> ScaleRectTransform(RectTransform rectTransform, Vector2 from, Vector2 to, float timeForOneCycle, Ease tweenType)
    {
        // Endless, so whoever runs it must stop it. The first half starts from the present scale.
        for (bool there = true; ; there = !there)
        {
            rectTransform.World.Tweens.Scale(rectTransform, new Vector3(there ? to : from, 0), timeForOneCycle / 2).Ease(tweenType);
            yield return Wait.Seconds(timeForOneCycle / 2 + PauseAfterTween);
        }
    }
}
