namespace Ferrowind;

/// Flies to the place that the shot has met, sticks there, and goes wherever that goes.
public sealed class arrow : Component
{
    const float Speed = 130;

    [NotCopied] Collider? struck;
    bool isFlying;
    Vector3 goal;

    /// How it sticks, in the axes of what it struck. It is no child of that, which may be stretched.
    Vector3 place;
    Quaternion turn;

    public void Fly(Vector3 to, Collider? thing)
    {
        (goal, struck, isFlying) = (to, thing, true);
        if (thing != null) place = thing.Transform.DirectionToLocal(to - thing.Transform.Position);
    }

    /// After all that moves has moved.
    protected override void OnLateFrame()
    {
        var carrier = struck.Live() is { Enabled: true, Object.ActiveInHierarchy: true } thing ? thing.Transform : null;
        if (carrier != null) goal = carrier.Position + carrier.DirectionToWorld(place);
        if (isFlying) FlyOn(carrier);
        else if (carrier != null) (Transform.Position, Transform.Rotation) = (goal, carrier.Rotation * turn);
        else Object.Get<TimedDespawn>()!.DespawnAfterTimeMethod();
    }

    void FlyOn(Transform? carrier)
    {
        Transform.Position = FastImplementations.MoveTowards(Transform.Position, goal, Speed * Time.Delta);
        if (Transform.Position != goal) return;
        isFlying = false;
        if (carrier != null) turn = Quaternion.Conjugate(carrier.Rotation) * Transform.Rotation;
    }
}
