namespace Ferrowind;

public static partial class Constants
{
    public const string screenShotBG = "BG/ScreenShotBG";

    // Rewards
    public const string CashGold = "Popup/CashGold", Exp = "Popup/Exp", Gold = "Popup/Gold", Diamond = "Popup/Diamond", Grenade = "Popup/Grenade",
        Smokebomb = "Popup/Smokebomb", Flashbomb = "Popup/Flashbomb", Soundwave = "Popup/Soundwave", MaxCash = "Popup/MaxCash", MedKit = "Popup/MedKit",
        Propack = "Popup/Propack", RandomGun = "Popup/RandomGun";
}
