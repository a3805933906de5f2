/*
 * Calls off a gun's pending destruction when it is enabled again.
 */
namespace Ferrowind;

public sealed partial class GunData
{
    [NotCopied] public RoutineHandle _destroyCoroutine;

    protected override void OnEnable() => GunPrefabManager.StopDestroyCoroutine(_destroyCoroutine);
}
