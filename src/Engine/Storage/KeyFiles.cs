using System.Security.Cryptography;
using System.Text;

namespace Ferrowind.Engine.Storage;

/// The password of a player's saves, kept where only he can read it: twice, since without it all would be lost. Each file stands for itself.
sealed class KeyFiles
{
    const int KeyLength = 64, SumLength = 16; // in hexadecimal digits

    readonly string[] files;
    readonly string?[] found;
    string? key;

    public KeyFiles(string folder)
    {
        files = [Path.Combine(folder, "save.key"), Path.Combine(folder, "save.key.copy")];
        found = Array.ConvertAll(files, Read);
    }

    public IEnumerable<string> Files => files;
    public IEnumerable<string> Keys => found.OfType<string>();

    /// Something else lies where the key in use belongs.
    public bool ReplacesAny => key != null && files.Zip(found).Any(each => each.Second != key && Path.Exists(each.First));

    public static string NewKey() => RandomNumberGenerator.GetHexString(KeyLength);

    /// From the next save on.
    public void Use(string chosen) => key = chosen;

    /// What is saved next can be read only with its key: at least one file has to hold that. Throws when none can.
    public void Write()
    {
        if (key == null) return;
        for (int i = 0; i < files.Length; i++)
        {
            if (found[i] == key) continue;
            try
            {
                Write(files[i], key);
                found[i] = key;
            }
            catch (Exception e) when (DataFile.IsDiskTrouble(e) && (i == 0 || found.Contains(key))) { }
        }
    }

    /// Null when there is none, or a damaged one.
    static string? Read(string file)
    {
        string text = File.Exists(file) ? HeldFile.Read(file) ?? "" : "";
        return text.Length == KeyLength + SumLength && Sum(text[..KeyLength]) == text[KeyLength..] ? text[..KeyLength] : null;
    }

    static void Write(string file, string key)
    {
        string fresh = file + ".new";
        using (var stream = OwnFile.Create(fresh))
        {
            stream.Write(Encoding.Latin1.GetBytes(key + Sum(key)));
            stream.Flush(flushToDisk: true);
        }
        File.Move(fresh, file, overwrite: true);
    }

    static string Sum(string key) => Convert.ToHexString(SHA256.HashData(Encoding.Latin1.GetBytes(key)).AsSpan(0, SumLength / 2));
}
