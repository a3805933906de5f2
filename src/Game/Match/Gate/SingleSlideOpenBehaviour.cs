namespace Ferrowind;

/// One door that slides into the wall.
public sealed class SingleSlideOpenBehaviour(Transform door) : GateOpening(door)
{
    static readonly Vector3 slide = new(-3.385f, 0, 0);

    protected override Tween Move(Transform door, int number, float time) =>
        door.Object.World.Tweens.MoveLocal(door, door.LocalPosition + slide, time).Ease(Ease.SineOut);
}
