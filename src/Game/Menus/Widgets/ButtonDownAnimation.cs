namespace Ferrowind;

/// Swells and stays so, for what is chosen.
public sealed class ButtonDownAnimation : IButtonAnimation
{
    const float Swollen = 1.2f;

    public void ScaleUp(SceneObject target, Ease ease, float time) => target.World.Tweens.Scale(target.Transform, new(Swollen), time);

    public void ScaleDown(SceneObject target, Ease ease, float time)
    {
    }
}
