namespace Ferrowind;

/// Beeps for a moment, then bursts.
public sealed class remotebomb : Component
{
    const float waitdetonate = 0.8f;

    public float radiusOfEffect = 10, damage = 150;
    public SceneObject explosion = null!;

    [NotCopied] public SceneObject? owner;
    public int sourceWeaponId;

    protected override void OnDisable() => ShowOnMap(false);

    /// On the map of whoever has placed it.
    public void ShowOnMap(bool shows)
    {
        if (shows) Object.Get<bl_MiniMapItem>()?.ShowItem();
        else Object.Get<bl_MiniMapItem>()?.HideItem();
    }

    public void detonate() => this.InvokeActionCancelOnDestroy(() =>
    {
        if (!Object.ActiveInHierarchy) return;
        var pool = Pools[Constants.BulletPoolName];
        var blast = pool.Spawn(explosion, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.sourceWeaponId, blast.radius, blast.damage) = (owner, sourceWeaponId, radiusOfEffect, damage);
        pool.Despawn(Object);
    }, waitdetonate);
}
