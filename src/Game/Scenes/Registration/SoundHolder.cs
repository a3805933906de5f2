namespace Ferrowind;

/// All sounds of the game. Their files carry their names.
public sealed class SoundHolder
{
    const string Folder = "sounds/";

    public List<SoundCategory> categories = [];
    public List<SoundRow> audio = [];

    public static SoundHolder Table => DataTable.Read<SoundHolder>("sounds", table => table.audio);

    public static void Define(Mixer mixer)
    {
        var table = Table;
        foreach (var category in table.categories) mixer.DefineCategory(category.name, category.parent);
        foreach (var sound in table.audio)
            mixer.Define(sound.id, new()
            {
                Clips = [Folder + sound.id, .. Enumerable.Range(2, sound.takes - 1).Select(take => $"{Folder}{sound.id} {take}")],
                Loop = sound.loop,
                Volume = sound.volume,
                PitchMin = 1 - sound.pitchSpread,
                PitchMax = 1 + sound.pitchSpread,
                Category = sound.category,
            });
    }
}

public sealed class SoundCategory
{
    public string name = "";
    public string? parent;
}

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
