namespace Ferrowind;

public static partial class Constants
{
    public const string ScoreboardMusicString = "Scoreboard", DeathSoundString = "Death Sound", ZoomInString = "Zoomin", ZoomOutString = "Zoomout",
        ClanSound = "ClanScreenSound", ProfileButtonClick = "ProfileButton", ClanButtonClick = "ClanButtonClick", InviteButtonClick = "InviteButton";

    // Silent by choice
    public const string ClanMenu = "", PopUp = "", MenuConfirm = "", CrateButtonClick = "", CommanButtonClick = "", MaleHurt = "", FemaleHurt = "";

    public const string Explosion = "explosion", GlassBreakEffect = "glassbreak", SlugImpact = "slugImpact", SawImpact = "sawimpact";
}
