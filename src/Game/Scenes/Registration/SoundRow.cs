namespace Ferrowind;

public sealed class SoundRow
{
    public string id = "", category = "";
    public bool loop;

    /// So many files, called NAME, NAME 2 and so on, so that no two shots are alike.
    public int takes = 1;

    /// All files are equally loud: this makes hands softer than guns.
    public float volume = 1;

    /// Each play is higher or lower by up to this part, so that a sound that comes often doesn't tire.
    public float pitchSpread;
}
