namespace Ferrowind;

public sealed class SoundRow
{
    public string id = "", category = "";
    public bool loop;
    public float volume = 1;

    /// Each play is higher or lower by up to this part, so that a sound that comes often doesn't tire.
    public float pitchSpread;

    /// Files with this sound: "impact", "impact 2", "impact 3" ...
    public int variants = 1;
}
