namespace Ferrowind;

public static partial class Constants
{
    public const string character = "UI/Character", mainMenuBG = "BG/MainMenuBG", equipmentBG = "BG/EquipmentsBG", gunselectBG = "BG/GunSelectBG",
        creditsBG = "BG/CreditsBG", scoreboardBG = "BG/ScoreboardBG", cratePopupBG = "CrateUi/OrangeBG", cratePopupButton = "CrateUi/OrangeButton",
        PopupGreen = "Popup/GreenBtn";

    // Choosing characters and guns
    public const string BottomBarSpriteString = "bottombar", TopBarSpriteString = "topbar", ButtonbgSpriteString = "buttonbg",
        ThumbnailbgSpriteString = "thumbnailbg", ThumbnailSelectSpriteString = "thumbnailselected", GunSelectGunBGSpriteString = "GunThumbnails_BG",
        GunSelectGunBGHoverSpriteString = "ThumbnailHover_BG";

    public const string GunUpgrade = "Popup/GunUpgrade", MedkitSmoke = "Popup/MedkitSmoke", MedkitSoundwave = "Popup/MedkitSoundwave",
        MinCash = "Popup/MinCash", MissonCoin = "Popup/MissonCoin", Player5 = "Popup/Player5", SoundwaveGrenadeMedkit = "Popup/SoundwaveGrenadeMedkit",
        SmokeSoundwave = "Popup/SmokeSoundwave", SurvivalPackage = "Popup/SurvivalPackage";
}
