namespace Ferrowind;

public static partial class Constants
{
    public const string JumpLandString = "JumpLand";
}
