namespace Ferrowind;

/// Swells a little and comes back.
public sealed class ButtonUpDownAnimation : IButtonAnimation
{
    const float Swollen = 1.1f;

    public void ScaleUp(SceneObject target, Ease ease, float time) => target.World.Tweens.Scale(target.Transform, new(Swollen), time).Ease(ease);
    public void ScaleDown(SceneObject target, Ease ease, float time) => target.World.Tweens.Scale(target.Transform, Vector3.One, time).Ease(ease);
}
