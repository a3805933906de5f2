namespace Ferrowind;

/// Flies straight on, and bursts on whatever isn't its owner.
public class rocket : Component
{
    public float speed = 45, radiusOfEffect = 10;
    public SceneObject explosion = null!;
    public RigidBody myRigidbody = null!;

    [NotCopied] public PlayerManager? owner;
    public int sourceWeaponId;
    public float damage;

    protected SceneObject? Owner => owner.Live()?.Object;

    public void Launch()
    {
        myRigidbody.AngularVelocity = Vector3.Zero;
        myRigidbody.Velocity = Transform.Forward * speed;
    }

    protected override void OnContact(Contact contact)
    {
        if (Object.ActiveInHierarchy && contact.Other.Object.Root != Owner) Burst();
    }

    protected virtual void Burst()
    {
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.sourceWeaponId, blast.radius, blast.damage) = (Owner, sourceWeaponId, radiusOfEffect, damage);
        pool.Despawn(Object);
    }
}
