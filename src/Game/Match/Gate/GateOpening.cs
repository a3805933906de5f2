namespace Ferrowind;

/// What all styles share: they know where the doors stand, move them once, and let nobody through before that.
public abstract class GateOpening(params Transform[] doors) : IGateOpenBehaviour
{
    readonly (Transform Door, Vector3 Place, Quaternion Rotation)[] closed = [.. doors.Select(door => (door, door.LocalPosition, door.LocalRotation))];

    protected bool _isGateOpening { get; private set; }

    /// A door that swings open stays in the way, one that slides into the wall doesn't.
    protected virtual bool IsGoneWhenOpen => true;

    public void OpenGate(GateController gateController)
    {
        if (_isGateOpening) return;
        _isGateOpening = true;
        for (int i = 0; i < closed.Length; i++)
        {
            var motion = Move(closed[i].Door, i, gateController.timeToOpen);
            if (i == 0) motion.OnEnd(Opened);
        }
    }

    public virtual void ResetGate(GateController gateController)
    {
        _isGateOpening = false;
        Close();
        EnableDoorCollider(true);
    }

    /// The first door is the single or the left one.
    protected abstract Tween Move(Transform door, int number, float time);

    protected virtual void Opened()
    {
        if (IsGoneWhenOpen) EnableDoorCollider(false);
        _isGateOpening = false;
    }

    /// For good: a door that still moves would end up open.
    protected void Close()
    {
        foreach (var (door, place, rotation) in closed)
        {
            door.Object.World.Tweens.CancelAll(door.Object);
            (door.LocalPosition, door.LocalRotation) = (place, rotation);
        }
    }

    protected void EnableDoorCollider(bool enabled)
    {
        foreach (var (door, _, _) in closed)
            if (door.Object.GetBelow<Collider>() is { } collider) collider.Enabled = enabled;
    }
}
