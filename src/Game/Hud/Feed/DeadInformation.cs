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

    /// Whoever reads it finds himself at once.
    static void Write(Text text, string name)
    {
        text.Value = name;
        text.Colour = name == DeadInformationPanel.FirstWord(DataManager.Instance.Gamedata.playerName) ? Skin.Amber : Skin.Paper;
    }
}
