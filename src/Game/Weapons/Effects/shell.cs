namespace Ferrowind;

/// The case of a spent cartridge.
public sealed class shell : Component
{
    static readonly Vector3 Push = new(30, 80, 0), Spin = new(500, 20, 800);

    public RigidBody? thisRigidbody;

    protected override void OnEnable()
    {
        if (thisRigidbody == null) return;
        thisRigidbody.Velocity = thisRigidbody.AngularVelocity = Vector3.Zero;
        thisRigidbody.PushLocal(Push, ForceKind.Force);
        thisRigidbody.TurnLocal(Spin, ForceKind.Force);
    }
}
