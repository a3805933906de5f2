/*
 * Destroys a gun after a delay, unless its handle is stopped first, as GunData does on enabling.
 */
namespace Ferrowind;

public static partial class GunPrefabManager
{
    /// A gun that is shown again meanwhile stays.
    public static RoutineHandle StartDestroyCoroutine(SceneObject gun, float timeToWait)
    {
        var ending = World.Current.Routines.After(timeToWait, () =>
        {
            // It may have been destroyed during the wait.
            if (gun == null) return;
            // The assets go first, while the gun still has its unloader.
            gun.Get<AssetUnloader>()?.UnloadAllRelatedAssets();
            gun.Destroy();
        });
        if (gun.Get<GunData>() is { } data) data._destroyCoroutine = ending;
        return ending;
    }

    public static void StopDestroyCoroutine(RoutineHandle handle) => World.Current.Routines.Stop(handle);
}
