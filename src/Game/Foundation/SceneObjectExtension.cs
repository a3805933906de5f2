/*
 * Forwards short calls on scene objects and animators to the engine, and keeps no state.
 */
namespace Ferrowind;

public static class SceneObjectExtension
{
    public static void SetLayer(this SceneObject thing, int layer, bool includeChildren) => thing.SetLayer(layer, below: includeChildren);

    public static void Show(this SceneObject thing, bool isShown) => thing.Active = isShown;

    /// <summary>
    /// Null when the controller is of another kind.
    /// </summary>
    public static OverrideController? GetAnimatorOverrideController(this Animator animator) => animator.Controller as OverrideController;
}
