namespace Ferrowind;

/// Comes in from the side each time it is shown, and becomes visible on its way.
public sealed class Glides : Component
{
    const float Seconds = 0.35f;

    /// Where it comes from, seen from its place.
    public Vector2 from = new(-60, 0);
    public float delay;

    CanvasGroup? group;
    Vector2 place;

    protected override void OnCreate()
    {
        place = ((RectTransform)Transform).Anchored;
        group = Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
    }

    protected override void OnEnable()
    {
        Tweens.CancelAll(Object);
        var element = (RectTransform)Transform;
        element.Anchored = place + from;
        group!.Alpha = 0;
        Tweens.Anchored(element, place, Seconds).Delay(delay).Ease(Ease.CubicOut);
        Tweens.Alpha(group, 1, Seconds).Delay(delay);
    }
}
