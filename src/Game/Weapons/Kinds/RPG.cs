namespace Ferrowind;

/// A rocket for each shot.
public class RPG : Launcher, IWeaponFunctionsExtended
{
    public override bool UsesAim => false;
    protected override float RoundsArriveAt => 0.4f;
    protected override string LoadedPart => "rocket";

    /// The shot of another computer's player.
    public void fire(Vector3 position, Quaternion rotation)
    {
        Rockets.Launch(player, properties, position, rotation);
        PlaySound(properties.Record.fireSound ?? "");
        PlayShot();
    }

    protected override void Release()
    {
        var from = LaunchPlace;
        var rotation = Orientation.Towards(weaponfirer.Target() - from, Vector3.UnitY);
        Rockets.Launch(player, properties, from, rotation);
        Weapons.SendLaunch(from, rotation);
    }
}

public sealed class RPGThirdPerson : RPG;
