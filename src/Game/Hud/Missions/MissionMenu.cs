namespace Ferrowind;

/// Keeps the tasks of the mission out of the way until the player asks for them. Each life begins without them.
public sealed class MissionMenu : Component
{
    const float Seconds = 0.2f, OutOfSight = -300;

    public SceneObject list = null!;

    bool isOpen;

    protected override void OnDisable()
    {
        Tweens.CancelAll(list);
        isOpen = list.Active = false;
    }

    public void OnMissionButtonClicked()
    {
        if (!Object.ActiveInHierarchy) return;
        isOpen = !isOpen;
        Tweens.CancelAll(list);
        if (!list.Active) list.Transform.LocalPosition = new(OutOfSight, 0, 0);
        list.Active = true;
        Tweens.MoveLocalX(list.Transform, isOpen ? 0 : OutOfSight, Seconds).OnEnd(() => list.Active = isOpen);
    }
}
