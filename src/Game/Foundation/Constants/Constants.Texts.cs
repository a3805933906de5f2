namespace Ferrowind;

/// Terms of the text table, and texts that are shown as they stand.
public static partial class Constants
{
    public const string WantExit = "WantExit", SD = "SD", TWIFI = "TWIFI", showInternetDefualt = "showInternetDefualt", roomFull = "roomFull",
        slowSpeedDisconnect = "slowSpeedDisconnect";

    public const string propackActivated = "You got it for 10 Minutes";
}
