namespace Ferrowind;

public static partial class Constants
{
    public const string EmptyTrigger = "Empty", AngleFloat = "Angle", DNumInt = "DNum";
    public const string MinimapStateInt = "state", MinimapShowInt = "show", MinimapTypeInt = "Type", MinimapOpenBool = "Open";
}
