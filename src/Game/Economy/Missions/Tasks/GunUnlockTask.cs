namespace Ferrowind;

/// A lent gun doesn't count.
public sealed class GunUnlockTask : GunTask
{
    public override void RegisterMethods() => GunTrade.Bought += OnGun;
    public override void DeregisterMethods() => GunTrade.Bought -= OnGun;

    protected override bool IsDoneFor(int gunId) => GunTrade.Owns(gunId) && !Profile.RentgunsList.Contains(gunId);
}
