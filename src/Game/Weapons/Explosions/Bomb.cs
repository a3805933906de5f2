namespace Ferrowind;

/// Something that a player has thrown or laid, and that bursts where it is.
public abstract class Bomb : Component
{
    /// The blast that takes its place.
    public SceneObject explosion = null!;
    public float radiusOfEffect = 10, damage = 150;

    [NotCopied] public SceneObject? owner;
    public int sourceWeaponId;

    protected virtual void Burst()
    {
        if (!Object.ActiveInHierarchy) return;
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.sourceWeaponId, blast.radius, blast.damage) = (owner, sourceWeaponId, radiusOfEffect, damage);
        pool.Despawn(Object);
    }
}
