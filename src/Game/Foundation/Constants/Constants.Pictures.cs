namespace Ferrowind;

public static partial class Constants
{
    public const string character = "UI/Character", mainMenuBG = "BG/MainMenuBG", screenShotBG = "BG/ScreenShotBG", equipmentBG = "BG/EquipmentsBG",
        gunselectBG = "BG/GunSelectBG", creditsBG = "BG/CreditsBG", scoreboardBG = "BG/ScoreboardBG",
        cratePopupBG = "CrateUi/OrangeBG", cratePopupButton = "CrateUi/OrangeButton", PopupGreen = "Popup/GreenBtn";

    // Choosing characters and guns
    public const string BottomBarSpriteString = "bottombar", TopBarSpriteString = "topbar", ButtonbgSpriteString = "buttonbg",
        ThumbnailbgSpriteString = "thumbnailbg", ThumbnailSelectSpriteString = "thumbnailselected",
        GunSelectGunBGSpriteString = "GunThumbnails_BG", GunSelectGunBGHoverSpriteString = "ThumbnailHover_BG";

    // Rewards
    public const string CashGold = "Popup/CashGold", Exp = "Popup/Exp", Gold = "Popup/Gold", Diamond = "Popup/Diamond", Grenade =
        "Popup/Grenade", Smokebomb = "Popup/Smokebomb", Flashbomb = "Popup/Flashbomb", Soundwave = "Popup/Soundwave", GunUpgrade =
        "Popup/GunUpgrade", MaxCash = "Popup/MaxCash", MedKit = "Popup/MedKit", MedkitSmoke = "Popup/MedkitSmoke", MedkitSoundwave =
        "Popup/MedkitSoundwave", MinCash = "Popup/MinCash", MissonCoin = "Popup/MissonCoin", Player5 = "Popup/Player5", Propack =
        "Popup/Propack", RandomGun = "Popup/RandomGun", SoundwaveGrenadeMedkit = "Popup/SoundwaveGrenadeMedkit", SmokeSoundwave =
        "Popup/SmokeSoundwave", SurvivalPackage = "Popup/SurvivalPackage";
}
