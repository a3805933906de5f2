namespace Ferrowind;

/// The gun of a dead player. It floats where he fell, until somebody takes it or its time is up.
public sealed class WeaponForPickUp : Component
{
    public const string LayerName = "WeaponDetector";
    const float Height = 2, DegreesPerSecond = 60;

    public SphereCollider sphereCollider = null!;

    float t;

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
        (owner, ownerId) = (ownerPlayer, ownerPlayer.playerId.Id);
        (weaponId, upgradeLevel) = (weapon.weaponId, weapon.UpgradeLevel);
        Transform.Position = ownerPlayer.Transform.Position + Vector3.UnitY * Height;
        Object.SetLayer(World.Layers.Number(LayerName), includeChildren: true);
        sphereCollider.Enabled = true;
    }

    public void DestroyGun()
    {
        sphereCollider.Enabled = false;
        Pools[Constants.BulletPoolName].Despawn(Object);
    }
}
