namespace Ferrowind;

public static partial class Utility
{
    public static IEnumerator<Wait> ScaleRectTransform(RectTransform rectTransform, Vector2 from, Vector2 to, float timeForOneCycle, Ease tweenType)
    {
        for (bool there = true; ; there = !there)
        {
            rectTransform.World.Tweens.Scale(rectTransform, new Vector3(there ? to : from, 0), timeForOneCycle / 2).Ease(tweenType);
            yield return Wait.Seconds(timeForOneCycle / 2 + PauseAfterTween);
        }
    }
}
