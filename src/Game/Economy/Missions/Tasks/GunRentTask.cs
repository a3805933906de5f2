namespace Ferrowind;

/// Buying the gun does, too.
public sealed class GunRentTask : GunTask
{
    public override void RegisterMethods()
    {
        Hub.gunSelectScript.gunRented += OnGun;
        Hub.gunSelectScript.gunUnlocked += OnGun;
    }

    public override void DeregisterMethods()
    {
        Hub.gunSelectScript.gunRented -= OnGun;
        Hub.gunSelectScript.gunUnlocked -= OnGun;
    }

    protected override bool IsDoneFor(int gunId) => GunTrade.Owns(gunId);
}
