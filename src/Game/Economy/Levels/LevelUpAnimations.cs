namespace Ferrowind;

/// Stamps a medal onto its place; then its light grows out of it.
public sealed partial class LevelUpAnimations : Component
{
    const float Moment = 0.01f;

    public RectTransform image = null!;

    /// From what size it falls, after how long, and how fast.
    public float imageLargeSize, scriptStart, alphaZeroToOne = 0.04f, imageScaleTime = 0.125f;
    public Ease tweenType = Ease.BackInOut;

    // The light
    public bool glowAnimationEnable = true;
    public float glowAnimationStart = 1.5f, cloneScallingTime, cloneMaxScale, cloneDefualtAlpha = 1;
    Image? glow;

    protected override void OnEnable()
    {
        Hide();
        RunHere(Stamp());
    }

    protected override void OnDisable() => Hide();

    IEnumerator<Wait> Stamp()
    {
        yield return Wait.Seconds(scriptStart);
        image.LocalScale = new(imageLargeSize);
        Tweens.Alpha(Picture, 1, alphaZeroToOne);
        Tweens.Scale(image, Vector3.One, imageScaleTime).Ease(tweenType);
        if (!glowAnimationEnable) yield break;
        yield return Wait.Seconds(imageScaleTime + glowAnimationStart);
        Glow();
    }

    void Glow()
    {
        var light = SceneObject.Element("Glow", image);
        glow = light.Add<Image>(copy => (copy.Sprite, copy.TakesPointer, copy.Glow, copy.Colour) =
            (Picture.Sprite, false, 1, Colour.White.WithAlpha(cloneDefualtAlpha)));
        ((RectTransform)light.Transform).Fill();
        Tweens.Scale(light.Transform, new(cloneMaxScale), cloneScallingTime).Ease(tweenType).Delay(Moment);
        Tweens.Alpha(glow, 0, cloneScallingTime).Delay(Moment).OnEnd(() => light.Destroy());
    }

    Image Picture => image.Object.Get<Image>()!;

    void Hide() => Picture.Colour = Picture.Colour.WithAlpha(0);
}
