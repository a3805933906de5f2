namespace Ferrowind;

/// Grows from nothing each time it is shown.
public sealed class PopsUp : Component
{
    const float Seconds = 0.2f;

    protected override void OnEnable()
    {
        Transform.LocalScale = new(0, 0, 1);
        Tweens.Scale(Transform, Vector3.One, Seconds).Ease(Ease.CubicInOut);
    }
}
