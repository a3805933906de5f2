namespace Ferrowind;

/// Flies to the place that the shot has met, and sticks there; in a body it goes with it.
public sealed class arrow : Component
{
    const float Speed = 130;

    Vector3 goal;
    [NotCopied] SceneObject? target;
    bool isFlying;

    public void Fly(Vector3 to, SceneObject? thing) => (goal, target, isFlying) = (to, thing, true);

    protected override void OnFrame()
    {
        if (!isFlying) return;
        Transform.Position = FastImplementations.MoveTowards(Transform.Position, goal, Speed * Time.Delta);
        if (Transform.Position != goal) return;
        isFlying = false;
        if (target != null && target.Root.Tag is Constants.PlayerTag or Constants.EnemyTag) Transform.SetParent(target.Transform, keepWorld: true);
    }
}
