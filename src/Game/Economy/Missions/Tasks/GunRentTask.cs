namespace Ferrowind;

/// Buying the gun does, too.
public sealed class GunRentTask : GunTask
{
    public override void RegisterMethods()
    {
        GunTrade.Lent += OnGun;
        GunTrade.Bought += OnGun;
    }

    public override void DeregisterMethods()
    {
        GunTrade.Lent -= OnGun;
        GunTrade.Bought -= OnGun;
    }

    protected override bool IsDoneFor(int gunId) => GunTrade.Owns(gunId);
}
