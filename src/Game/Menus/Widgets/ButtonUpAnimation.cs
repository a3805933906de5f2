namespace Ferrowind;

/// Only comes back to its size.
public sealed class ButtonUpAnimation : IButtonAnimation
{
    public void ScaleUp(SceneObject target, Ease ease, float time)
    {
    }

    public void ScaleDown(SceneObject target, Ease ease, float time) => target.World.Tweens.Scale(target.Transform, Vector3.One, time);
}
