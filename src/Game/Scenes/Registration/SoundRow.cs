namespace Ferrowind;

public sealed class SoundRow
{
    public string id = "", category = "";
    public bool loop;

    /// All files are equally loud: this makes hands softer than guns.
    public float volume = 1;

    /// Each play is higher or lower by up to this part, so that a sound that comes often doesn't tire.
    public float pitchSpread;
}
