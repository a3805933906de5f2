namespace Ferrowind;

public static partial class Constants
{
    public const string MusicCategoryName = "Music", SFXCategoryName = "SFX";

    public const string StartingMusicString = "Starting Music", GamePlayLiveMusicString = "Game Play Live Music", LoadingMusicString = "Loading Music",
        GunChangeString = "Gun Change2", OkAndSaveString = "Ok and Save", WinCongratulationsString = "WIN - Congratulations";

    // Weapons; the impacts name their effects, too
    public const string HideDefault = "HideDefault", Melee = "Melee", SwitchWeapon = "switchweapon", DryFire = "dryfire", BulletDrop = "bulletdrop",
        BholeImpact = "impact", BloodImpact = "fleshimpact", KillSound = "Kill sound";
}
