namespace Ferrowind;

/// One door that turns on its hinge.
public sealed class SimpleOpenBehaviour(Transform door) : GateOpening(door)
{
    static readonly Vector3 quarterTurn = new(0, -90, 0);

    protected override Tween Move(Transform door, int number, float time) =>
        door.Object.World.Tweens.TurnLocal(door, door.LocalAngles + quarterTurn, time).Ease(Ease.SineInOut);
}
