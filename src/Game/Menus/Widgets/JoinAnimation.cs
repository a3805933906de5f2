namespace Ferrowind;

/// A light that sweeps over a button, to and fro.
public sealed class JoinAnimation : Component
{
    public Image? Glowimage;
    public string spritePath = "UI/Glow";
    public float height = -28.5f, destinationValue = 195, startValue = -195, glowMovementTime = 5, glowMovementDelay;
    public bool looping = true;

    Tween? sweep;

    protected override void OnEnable()
    {
        Glowimage = Object.Get<Image>()!;
        Glowimage.Load(spritePath);
        ((RectTransform)Transform).Pivot = Anchor.Middle;
        MoveGlowDestination();
    }

    protected override void OnDisable()
    {
        sweep?.Cancel();
        Transform.LocalPosition = new(destinationValue, height, 0);
    }

    public void MoveGlowDestination() => MoveGlowDestination(0);

    public void MoveGlowStartPoint()
    {
        Transform.LocalScale = new(-1, 1, 1);
        sweep = Tweens.MoveLocalX(Transform, startValue, glowMovementTime).Delay(glowMovementDelay).OnEnd(() =>
        {
            if (looping) MoveGlowDestination(glowMovementDelay);
        });
    }

    void MoveGlowDestination(float delay)
    {
        Transform.LocalScale = Vector3.One;
        sweep = Tweens.MoveLocalX(Transform, destinationValue, glowMovementTime).Delay(delay).OnEnd(MoveGlowStartPoint);
    }
}
