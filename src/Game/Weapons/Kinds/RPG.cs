namespace Ferrowind;

/// A rocket for each shot.
public class RPG : Launcher, IWeaponFunctionsExtended
{
    public override bool UsesAim => false;
    protected override float RoundsArriveAt => 0.4f;
    protected override string LoadedPart => "rocket";
    public override string CarriedPart => LoadedPart;
    public override float CarriedFrom => RoundsArriveAt;

    /// The shot of another computer's player.
    public void fire(Vector3 position, Quaternion rotation)
    {
        flashthemuzzleMethod(Muzzle);
        Launch(position, rotation);
        PlaySound(FireSound);
        FireAnimation();
        SetRounds(Math.Max(0, currentammo - 1), ammo); // its reload may not have been heard here
    }

    protected override void Draw()
    {
        base.Draw();
        PlaySound(Constants.SwitchWeapon);
    }

    protected override void Release()
    {
        var goal = weaponfirer.Target();
        var from = Weapons.laserBeam.Live()?.FreeStart(LaunchPlace, goal) ?? LaunchPlace;
        var rotation = Orientation.Towards(goal - from, Vector3.UnitY);
        Launch(from, rotation);
        Weapons.SendLaunch(from, rotation);
    }

    void Launch(Vector3 from, Quaternion rotation) =>
        Rockets.Launch(properties.plan.projectile, player, properties.weaponId, properties.Damage, from, rotation);
}

public sealed class RPGThirdPerson : RPG;
