namespace Ferrowind;

/// A lent gun doesn't count.
public sealed class GunUnlockTask : GunTask
{
    public override void RegisterMethods() => Hub.gunSelectScript.gunUnlocked += OnGun;
    public override void DeregisterMethods() => Hub.gunSelectScript.gunUnlocked -= OnGun;

    protected override bool IsDoneFor(int gunId) => GunTrade.Owns(gunId) && !Profile.RentgunsList.Contains(gunId);
}
