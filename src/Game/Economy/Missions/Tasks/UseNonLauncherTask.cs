namespace Ferrowind;

/// Grenades of one kind.
public sealed class UseNonLauncherTask : CountingTask
{
    public override void RegisterMethods() => Hub.nonLauncherWeaponFired += OnNonLauncherUsed;
    public override void DeregisterMethods() => Hub.nonLauncherWeaponFired -= OnNonLauncherUsed;

    void OnNonLauncherUsed(int weaponId)
    {
        if (weaponId == GunId) Add();
    }
}
