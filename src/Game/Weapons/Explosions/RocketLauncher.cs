namespace Ferrowind;

/// A rocket from the shoulder, whatever is in hand.
public sealed class RocketLauncher : MonobehaviorBase
{
    const float NearSound = 0.7f, Shoulder = 3;

    public PlayerManager playerManager = null!;
    public string fireSound = "fire_rocket";
    public int weaponId = 37;

    /// At whatever lies under the cross-hair.
    public void Fire()
    {
        if (playerManager.weaponManager.laserBeam.Live() is not { } sight) return;
        var goal = sight.FindGoal();
        var from = sight.FreeStart(Transform.Position + Vector3.UnitY * Shoulder + sight.GetCorrectRay().Direction, goal);
        var rotation = Orientation.Towards(goal - from, Vector3.UnitY);
        FireExecution(from, rotation);
        playerManager.weaponManager.SendRocketLaunchEvent(from, rotation);
    }

    /// That of another computer's player.
    public void FireReceived(Vector3 position, Quaternion rotation) => FireExecution(position, rotation);

    void FireExecution(Vector3 position, Quaternion rotation)
    {
        Rockets.Launch(Rockets.Rocket, playerManager, weaponId, WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weaponId).defaultParameters.damage,
            position, rotation);
        AudioManager.Instance.Live()?.PlaySFX(fireSound, Transform, NearSound);
    }
}
