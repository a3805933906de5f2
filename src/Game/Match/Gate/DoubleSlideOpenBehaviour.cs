namespace Ferrowind;

/// Two doors that slide apart.
public sealed class DoubleSlideOpenBehaviour(Transform left, Transform right) : GateOpening(left, right)
{
    static readonly Vector3 slide = new(2.25f, 0, 0);

    protected override Tween Move(Transform door, int number, float time) =>
        door.Object.World.Tweens.MoveLocal(door, door.LocalPosition + (number == 0 ? -slide : slide), time).Ease(Ease.SineOut);
}
