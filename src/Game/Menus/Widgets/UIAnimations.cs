namespace Ferrowind;

/// A light that sweeps over something now and then, or pulses.
public sealed partial class UIAnimations : Component
{
    const float WayBack = 0.1f;

    public Image Glowimage = null!;

    // The sweep
    public bool GlowMoving, looping = true;
    public float destinationValue = 195, startValue = -195, glowMovementSpeed = 1, glowMovementDelay = 4;

    // The pulse: so many times, then a pause; 0 for ever
    public bool Glowing;
    public float glowingSpeed, glowingDelay, maxAlpha = 1, minAlpha;
    public int glowCount;

    Tween? sweep, pulse;
    int _glowingcount = 1;

    protected override void OnEnable()
    {
        if (GlowMoving) MoveGlowDestination();
        if (Glowing) GlowUp();
    }

    protected override void OnDisable()
    {
        sweep?.Cancel();
        pulse?.Cancel();
        if (GlowMoving)
        {
            Glowimage.Transform.LocalPosition = new(startValue, 0, 0);
            SetAlpha(maxAlpha);
        }
        if (Glowing) SetAlpha(minAlpha);
    }

    public void MoveGlowDestination() => MoveGlowDestination(0);

    public void MoveGlowStartPoint() => sweep = MoveTo(startValue, WayBack).Delay(glowMovementDelay).OnEnd(() =>
    {
        SetAlpha(maxAlpha);
        if (looping) MoveGlowDestination(glowMovementDelay);
        else Object.Active = false;
    });

    public void GlowUp() => pulse = Tweens.Alpha(Glowimage, minAlpha, glowingSpeed).OnEnd(() =>
    {
        bool pauses = _glowingcount == glowCount;
        _glowingcount = pauses ? 1 : _glowingcount + 1;
        Glowdown(pauses ? glowingDelay : 0);
    });

    void MoveGlowDestination(float delay) => sweep = MoveTo(destinationValue, glowMovementSpeed).Delay(delay).OnEnd(() =>
    {
        SetAlpha(0);
        MoveGlowStartPoint();
    });

    void Glowdown(float delay) => pulse = Tweens.Alpha(Glowimage, maxAlpha, glowingSpeed).Delay(delay).OnEnd(GlowUp);

    Tween MoveTo(float x, float seconds) => Tweens.MoveLocalX(Glowimage.Transform, x, seconds).Ease(Ease.CubicInOut);
    void SetAlpha(float alpha) => Glowimage.Colour = Glowimage.Colour.WithAlpha(alpha);
}
