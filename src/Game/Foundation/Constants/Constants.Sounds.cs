namespace Ferrowind;

public static partial class Constants
{
    public const string MusicCategoryName = "Music", SFXCategoryName = "SFX";

    public const string StartingMusicString = "Starting Music", GamePlayLiveMusicString = "Game Play Live Music", LoadingMusicString = "Loading Music",
        ScoreboardMusicString = "Scoreboard", GunChangeString = "Gun Change2", OkAndSaveString = "Ok and Save",
        WinCongratulationsString = "WIN - Congratulations", DeathSoundString = "Death Sound", ZoomInString = "Zoomin", ZoomOutString = "Zoomout",
        ClanSound = "ClanScreenSound", ProfileButtonClick = "ProfileButton", ClanButtonClick = "ClanButtonClick", InviteButtonClick = "InviteButton";

    // Silent by choice
    public const string ClanMenu = "", PopUp = "", MenuConfirm = "", CrateButtonClick = "", CommanButtonClick = "", MaleHurt = "", FemaleHurt = "";

    // Weapons; the impacts name their effects, too
    public const string HideDefault = "HideDefault", Melee = "Melee", SwitchWeapon = "switchweapon", DryFire = "dryfire", BulletDrop = "bulletdrop",
        BholeImpact = "impact", BloodImpact = "fleshimpact", Explosion = "explosion", GlassBreakEffect = "glassbreak", SlugImpact = "slugImpact",
        SawImpact = "sawimpact", KillSound = "Kill sound";
}
