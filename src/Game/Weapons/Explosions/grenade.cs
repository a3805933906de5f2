namespace Ferrowind;

/// Flies until it touches something, or until its fuse has burnt.
public sealed class grenade : Component
{
    /// The blast that takes its place.
    public SceneObject explosion = null!;
    public float waitTime = 2, radiusOfEffect = 10, damage = 150;

    [NotCopied] public SceneObject? owner;
    public int sourceWeaponId;

    double explodesAt;

    protected override void OnEnable()
    {
        explodesAt = Time.Now + waitTime;
        // It may have flown before.
        if (Object.Get<RigidBody>() is { } body) body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (Time.Now >= explodesAt) explode();
    }

    /// The hand that throws it doesn't set it off.
    protected override void OnContact(Contact contact)
    {
        if (contact.Other.Object.Root != owner) explode();
    }

    public void explode()
    {
        if (!Object.ActiveInHierarchy) return;
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.sourceWeaponId, blast.radius, blast.damage) = (owner, sourceWeaponId, radiusOfEffect, damage);
        pool.Despawn(Object);
    }
}
