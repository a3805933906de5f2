namespace Ferrowind;

/// Flies straight on, and bursts on whatever isn't its owner.
public sealed class rocket : Component
{
    public float speed = 45, radiusOfEffect = 10;
    public SceneObject explosion = null!;
    public RigidBody myRigidbody = null!;

    [NotCopied] public PlayerManager? owner;
    public int sourceWeaponId;
    public float damage;

    public void Launch()
    {
        myRigidbody.AngularVelocity = Vector3.Zero;
        myRigidbody.Velocity = Transform.Forward * speed;
    }

    protected override void OnContact(Contact contact) => Burst(contact.Other);

    void Burst(Collider other)
    {
        if (!Object.ActiveInHierarchy || other.Object.Root == owner.Live()?.Object) return;
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.sourceWeaponId, blast.radius, blast.damage) = (owner.Live()?.Object, sourceWeaponId, radiusOfEffect, damage);
        pool.Despawn(Object);
    }
}
