namespace Ferrowind;

/// The path of the folder that the player shares with his other computers. It is noted once more beside the profile: who loses that finds by it all he had.
static class SharedPlace
{
    const string Preference = "savedGameFolder", Note = "shared folder.txt";

    static Preferences Kept => World.Current.Preferences;
    static string File => System.IO.Path.Combine(World.Current.Device.DataFolder, Note);

    /// Empty: the player shares nothing.
    public static string Path
    {
        get => Kept.GetText(Preference);
        set
        {
            Kept.Set(Preference, value);
            Write(value);
        }
    }

    /// The one that knows more tells the other.
    public static void Compare()
    {
        try
        {
            if (!Kept.Has(Preference) && System.IO.File.Exists(File)) Kept.Set(Preference, System.IO.File.ReadAllText(File));
            else if (Path != "" && !System.IO.File.Exists(File)) Write(Path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Warn(e); }
    }

    static void Write(string path)
    {
        try
        {
            if (path == "") System.IO.File.Delete(File);
            else System.IO.File.WriteAllText(File, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Warn(e); }
    }

    static void Warn(Exception e) => World.Current.Log.Warning($"The shared folder's place can't be noted beside the profile: {e.Message}");
}
