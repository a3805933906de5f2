namespace Ferrowind;

public static partial class Constants
{
    public const string LocomotionTrigger = "Locomotion";
    public const string WinAnimationTrigger = "Win", EmptyTrigger = "Empty", AngleFloat = "Angle", DNumInt = "DNum";
    public const string MinimapStateInt = "state", MinimapShowInt = "show", MinimapTypeInt = "Type", MinimapOpenBool = "Open";
}
