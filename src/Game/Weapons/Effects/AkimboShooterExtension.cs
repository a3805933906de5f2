/*
 * Keeps two laser lines up to date, one per pistol. OnCreate makes both, switched off; each late
 * frame casts one ray from the player's LaserBeam and runs both lines to the same goal, so they
 * meet there though the muzzles are apart. The muzzles are set from outside.
 */
namespace Ferrowind;

/// The laser lines of twin pistols, from each muzzle to what lies under the cross-hair. Only who holds them sees where he aims.
public sealed partial class AkimboShooterExtension : MonobehaviorBase
{
    const float StartWidth = 0.012f, EndWidth = 0.03f;

    static readonly Colour red = new(1, 0.12f, 0.08f, 0.55f);

    public WeaponCommonProperties weaponProperties = null!;

    [NotCopied] public Transform? rightMuzzle, leftMuzzle;
    [NotCopied] LineRenderer? rightPistolLaserDrawer, leftPistolLaserDrawer;

    int mask;

    protected override void OnCreate()
    {
        mask = LayerHolder.RayMask("hitTest");
        (rightPistolLaserDrawer, leftPistolLaserDrawer) = (Line(), Line());
    }

    protected override void OnLateFrame()
    {
        if (weaponProperties.player.weaponManager.laserBeam.Live() is not { } sight) return;
        var ray = sight.GetCorrectRay();
        float reach = sight.range + LaserBeam.ExtraRange;
        // A ray that meets nothing ends in the air at its full reach, so the lines have a goal
        // even under open sky.
        var goal = Physics.CastRay(ray.Origin, ray.Direction, reach, mask, out var hit) ? hit.Point : ray.Origin + ray.Direction * reach;
        Draw(rightPistolLaserDrawer, rightMuzzle, goal);
        Draw(leftPistolLaserDrawer, leftMuzzle, goal);
    }

    /// Hands that load, throw or change weapons don't aim.
    void Draw(LineRenderer? line, Transform? muzzle, Vector3 goal)
    {
        // A pistol without a muzzle is skipped, and the other still gets its line.
        if (line == null || muzzle == null) return;
        line.Enabled = weaponProperties.GetPlayerAuthorityStatus()
            && weaponProperties.player.weaponManager is { IsThrowing: false, weaponselector.CanSwitch: true };
        (line.Points[0], line.Points[1]) = (weaponProperties.InWorld(muzzle.Position), goal);
    }

    LineRenderer Line() => new SceneObject("Laser", Transform).Add<LineRenderer>(line =>
    {
        (line.StartWidth, line.EndWidth, line.Points, line.SharedMaterials) = (StartWidth, EndWidth, new Vector3[2], [ShotEffects.Glowing(red)]);
        // Stays off until Draw has filled in the two points, which start at zero.
        line.Enabled = false;
    });
}
