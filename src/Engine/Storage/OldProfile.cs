namespace Ferrowind.Engine.Storage;

/// Where the files of a profile go that can't be read in full, before new ones take their place: a folder that could be played again.
static class OldProfile
{
    const string Name = "old profile";

    /// Gives the folder's full name. Throws when they can't be kept, and then all is as it was.
    public static string Keep(string folder, IEnumerable<string> files)
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(number => Path.Combine(folder, $"{Name} {number}")).First(path => !Path.Exists(path));
        Directory.CreateDirectory(aside);
        var copies = new List<string>();
        try
        {
            foreach (string file in files.Where(Path.Exists))
            {
                string place = Path.Combine(aside, Path.GetFileName(file));
                if (Read(file) is not { } bytes) Directory.Move(file, place); // which also moves a file
                else
                {
                    copies.Add(place);
                    Copy(bytes, place);
                }
            }
            return aside;
        }
        catch
        {
            copies.ForEach(File.Delete);
            if (!Directory.EnumerateFileSystemEntries(aside).Any()) Directory.Delete(aside);
            throw;
        }
    }

    /// Null for what only can be moved: a folder, or what is closed to the player.
    static byte[]? Read(string file)
    {
        try { return File.ReadAllBytes(file); }
        catch (Exception e) when (DataFile.IsDiskTrouble(e)) { return null; }
    }

    /// On the disk when it returns: the original is about to go.
    static void Copy(byte[] bytes, string place)
    {
        using var stream = OwnFile.Create(place);
        stream.Write(bytes);
        stream.Flush(flushToDisk: true);
    }
}
