namespace Ferrowind;

/// The gun of a dead player. It floats where he fell, until somebody takes it or its time is up.
public sealed class WeaponForPickUp : Component
{
    public const string LayerName = "WeaponDetector";
    const float Height = 2, DegreesPerSecond = 60;

    public SphereCollider sphereCollider = null!;

    float t;

    /// Seconds since it was dropped.
    public float Age => t;

    [field: NotCopied] public PlayerManager? owner { get; private set; }
    public int ownerId { get; private set; }
    public int weaponId { get; private set; }
    public int upgradeLevel { get; private set; }

    /// The same on every computer: the owner's number, then that of his gun.
    public string pickupId { get; set; } = "";

    protected override void OnEnable() => t = 0;

    protected override void OnFrame()
    {
        t += Time.Delta;
        Transform.Angles = new(0, t * DegreesPerSecond, 0);
        if (t >= DataManager.Instance.timeForWeaponPickup) GunPickupManager.Instance?.Remove(this);
    }

    public void SetWeapon(PlayerManager ownerPlayer)
    {
        var weapon = ownerPlayer.weaponManager.currentWeapon!;
        Lie(ownerPlayer, new(ownerPlayer.playerId.Id, pickupId, weapon.weaponId, weapon.UpgradeLevel, ownerPlayer.Transform.Position + Vector3.UnitY * Height));
    }

    /// His owner may have left meanwhile.
    public void Lie(PlayerManager? ownerPlayer, DroppedGun gun)
    {
        (owner, ownerId) = (ownerPlayer, gun.OwnerId);
        (weaponId, upgradeLevel, t) = (gun.WeaponId, gun.UpgradeLevel, gun.Age);
        Transform.Position = gun.Place;
        Object.SetLayer(World.Layers.Number(LayerName), includeChildren: true);
        sphereCollider.Enabled = true;
    }

    public void DestroyGun()
    {
        sphereCollider.Enabled = false;
        Pools[Constants.BulletPoolName].Despawn(Object);
    }
}
