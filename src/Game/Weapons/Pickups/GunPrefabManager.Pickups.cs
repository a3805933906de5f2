using System.Globalization;

namespace Ferrowind;

/// Guns that lie in the map.
public static partial class GunPrefabManager
{
    const string Pickups = "Guns/";
    const float Reach = 1.2f;
    const int CopiesOfEach = 2, FramesForEach = 60;

    static readonly WeaponCategory[] droppable =
        [WeaponCategory.Primary, WeaponCategory.Secondary, WeaponCategory.PremiumPrimary, WeaponCategory.PremiumSecondary];

    /// Makes ready those that will surely be dropped: what bots carry, and the human himself.
    public static void PreloadPickUpGuns()
    {
        var (rules, profile, world) = (DataManager.Instance, DataManager.Instance.Gamedata, World.Current);
        foreach (int id in rules.aiNeApvaniGuns.Append(profile.equipedPrimaryGunId).Append(profile.equipedSecondaryGunId).Distinct())
            if (world.Assets.Load<SceneObject>(Pickups + id.ToString(CultureInfo.InvariantCulture)) is { } gun)
                world.Pools[Constants.BulletPoolName].Preload(gun, CopiesOfEach, FramesForEach);
    }

    public static bool CanLie(int weaponId) => droppable.Contains(WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weaponId).weaponCategory);

    public static SceneObject? GetWeaponForPickup(int weaponId)
    {
        var world = World.Current;
        if (!CanLie(weaponId)) return null;
        var template = world.Assets.Load<SceneObject>(Pickups + weaponId.ToString(CultureInfo.InvariantCulture));
        return template == null ? null : world.Pools[Constants.BulletPoolName].Spawn(template, Vector3.Zero, Quaternion.Identity);
    }

    static SceneObject BuildPickup(AssetStore assets, string path)
    {
        var gun = new SceneObject("Gun");
        gun.Transform.LocalScale = new(BodyControllers.PlayerScale);
        BuildThirdPerson(assets, path).Transform.SetParent(gun.Transform, keepWorld: false);
        var reach = gun.Add<SphereCollider>(sphere =>
            (sphere.Radius, sphere.IsTrigger, sphere.Enabled) = (Reach / BodyControllers.PlayerScale, true, false));
        gun.Add<WeaponForPickUp>(pickup => pickup.sphereCollider = reach);
        return gun;
    }
}
