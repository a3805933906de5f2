namespace Ferrowind;

/// Throws a load of glowing scrap, and is pumped after each shot.
public class blaster : Firearm
{
    protected override float FireSpeed => 1;
    protected override string? Case => null;
    protected override (string, float, string)? Work => ("fp_pump", 1, "pumpSound");
    protected override bool WorksAfterLastShot => true;
}

public sealed class blasterThirdPerson : blaster
{
    protected override float ReloadSecondsInHands => 3;
}
