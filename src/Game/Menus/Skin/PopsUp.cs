namespace Ferrowind;

/// Grows from nothing each time it is shown, while what lies behind it grows dark.
public sealed class PopsUp : Component
{
    const float Seconds = 0.2f;

    Image? behind;
    float darkness;

    protected override void OnCreate()
    {
        behind = Transform.Parent?.Object.Get<Image>();
        if (behind != null) darkness = behind.Colour.A;
    }

    protected override void OnEnable()
    {
        Transform.LocalScale = new(0, 0, 1);
        Tweens.Scale(Transform, Vector3.One, Seconds).Ease(Ease.BackOut);
        if (behind == null) return;
        behind.Colour = behind.Colour.WithAlpha(0);
        Tweens.Alpha(behind, darkness, Seconds);
    }
}
