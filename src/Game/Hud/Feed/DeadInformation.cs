/*
 * Fills one line of the kill feed that DeadInformationPanel lends out again and again. Show
 * switches the line on, and the panel afterwards settles whether the killer's name shows and hides
 * the line when its time is up.
 */
namespace Ferrowind;

/// One line of the kill feed.
public sealed class DeadInformation : Component
{
    public Text shooterPlayerNameText = null!, victimPlayerNameText = null!;
    public Image gunUsedByShooteImage = null!, headShotImage = null!;

    public void Show(string shooter, string victim, Sprite gun, bool isHeadShot)
    {
        Write(shooterPlayerNameText, shooter);
        Write(victimPlayerNameText, victim);
        gunUsedByShooteImage.Sprite = gun;
        headShotImage.Object.Active = isHeadShot;
        Object.Active = true;
    }

    /// <summary>
    /// The colour needs the full name, as the first word alone wouldn't match a player's name of
    /// several words.
    /// </summary>
    static void Write(Text text, string name) => (text.Value, text.Colour) = (DeadInformationPanel.FirstWord(name), ColourOf(name));

    /// Whoever reads it finds himself at once, and his team.
    static Colour ColourOf(string name)
    {
        if (name == DataManager.Instance.Gamedata.playerName) return Skin.Amber;
        if (GameModeManager.Instance is not { HasTeams: true } || TeamManager.Instance is not { } teams) return Skin.Paper;
        // A name for which no live player is found gets the foe's colour too.
        return GameManager.Instance?.GetPlayerOfName(name).Live() is { } player && teams.ShuPlayerLocalPlayerNiRoomMaChe(player) ? Skin.Friend : Skin.Foe;
    }
}
