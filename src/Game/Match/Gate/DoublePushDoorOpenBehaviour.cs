namespace Ferrowind;

/// Two heavy doors that swing outwards. Nothing halts them: a reset waits until they have swung open.
public sealed class DoublePushDoorOpenBehaviour(Transform left, Transform right) : GateOpening(left, right)
{
    const float QuarterTurn = 90;

    Action? _actionAfterGateOpens;

    protected override bool IsGoneWhenOpen => false;

    public override void ResetGate(GateController gateController)
    {
        if (_isGateOpening) _actionAfterGateOpens = Close;
        else base.ResetGate(gateController);
    }

    protected override Tween Move(Transform door, int number, float time) =>
        door.Object.World.Tweens.TurnAbout(door, Vector3.UnitY, number == 0 ? -QuarterTurn : QuarterTurn, time).Ease(Ease.SineOut);

    protected override void Opened()
    {
        _actionAfterGateOpens?.Invoke();
        _actionAfterGateOpens = null;
        base.Opened();
    }
}
