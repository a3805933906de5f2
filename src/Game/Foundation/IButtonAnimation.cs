namespace Ferrowind;

/// How a button answers a press or a choice.
public interface IButtonAnimation
{
    void ScaleUp(SceneObject target, Ease ease, float time);
    void ScaleDown(SceneObject target, Ease ease, float time);
}
