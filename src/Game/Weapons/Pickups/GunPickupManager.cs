namespace Ferrowind;

/// Knows the guns that lie in the map.
public sealed class GunPickupManager : Component
{
    /// Nobody dies more often while a gun lies there.
    const int MostOfOnePlayer = 3;

    static readonly WorldValue<GunPickupManager?> instance = new();

    readonly Dictionary<string, WeaponForPickUp> weaponsForPickUp = [];

    /// Two guns may bear one number; the second is known here only.
    readonly List<WeaponForPickUp> unregistered = [];

    /// Word of a gun may come after it has been taken.
    readonly HashSet<string> gone = [];

    readonly PlayerObjectProviderFromGameManager players = new();

    public static GunPickupManager? Instance => instance.Value;

    public IEnumerable<WeaponForPickUp> Guns => weaponsForPickUp.Values;

    protected override void OnCreate() => instance.Value = this;
    protected override void OnStart() => GunPrefabManager.PreloadPickUpGuns();

    /// None when there is no such model.
    public WeaponForPickUp? GetWeaponForPickup(int weaponId, string pickupId)
    {
        if (GunPrefabManager.GetWeaponForPickup(weaponId)?.Get<WeaponForPickUp>() is not { } gun) return null;
        gun.pickupId = pickupId;
        if (!weaponsForPickUp.TryAdd(pickupId, gun)) unregistered.Add(gun);
        return gun;
    }

    /// A gun of which another game tells. Who knows it already has seen it fall.
    public void Lay(DroppedGun told)
    {
        if (!told.IsSound || told.Age >= DataManager.Instance.timeForWeaponPickup) return;
        if (weaponsForPickUp.ContainsKey(told.PickupId) || gone.Contains(told.PickupId)) return;
        if (weaponsForPickUp.Values.Count(gun => gun.ownerId == told.OwnerId) >= MostOfOnePlayer) return;
        GetWeaponForPickup(told.WeaponId, told.PickupId)?.Lie(players.GetPlayer(told.OwnerId), told);
    }

    public void GunPickedUp(string pickupId)
    {
        gone.Add(pickupId);
        if (weaponsForPickUp.Remove(pickupId, out var gun) && gun != null) gun.DestroyGun();
    }

    /// This very gun, whoever else has its number.
    public void Remove(WeaponForPickUp gun)
    {
        if (unregistered.Remove(gun)) gun.DestroyGun();
        else GunPickedUp(gun.pickupId);
    }

    public void OnRoundCompleted()
    {
        gone.Clear();
        foreach (string id in weaponsForPickUp.Keys.ToArray()) GunPickedUp(id);
        foreach (var gun in unregistered.ToArray()) Remove(gun);
    }
}
