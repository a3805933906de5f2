namespace Ferrowind;

/// Flies straight on.
public class rocket : Projectile
{
    public float speed = 45;
    public RigidBody myRigidbody = null!;

    public void Launch() => myRigidbody.Velocity = Transform.Forward * speed;
}
