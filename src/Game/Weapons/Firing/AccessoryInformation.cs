namespace Ferrowind;

/// Which part of a body was hit, by the tag of its collider.
public static class AccessoryInformation
{
    public const int Armour = 1, Shield = 2, None = 255;

    public static int GetAccesoryNo(string detectedTag) => detectedTag switch
    {
        Constants.ArmourTag => Armour,
        Constants.ShieldTag => Shield,
        Constants.HeadTag => DamageParameters.Head,
        _ => None,
    };

    public static bool IsDamageApplicable(int accessoryNo) => accessoryNo != Shield;
}
