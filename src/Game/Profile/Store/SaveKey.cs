using System.Security.Cryptography;
using System.Text;

namespace Ferrowind;

/// The password of the player's saves: given from outside, or made at the first start and kept where only the user can read it.
static class SaveKey
{
    const string Setting = "FERROWIND_SAVE_KEY";
    const int KeyLength = 64, SumLength = 16; // in hexadecimal digits

    /// Two, since without the key all saves would be lost.
    static readonly string[] files = ["save.key", "save.key.copy"];

    static readonly string ofThisRun = NewKey();

    public static string For(World world)
    {
        if (Environment.GetEnvironmentVariable(Setting) is { Length: > 0 } given) return given;
        return world.Options.DataFolder == null ? ofThisRun : Kept(world);
    }

    static string Kept(World world)
    {
        var paths = Array.ConvertAll(files, file => Path.Combine(world.Device.DataFolder, file));
        try
        {
            var found = Array.ConvertAll(paths, Read);
            string key = Array.Find(found, each => each != null) ?? NewKey();
            for (int i = 0; i < paths.Length; i++)
                if (found[i] == null) Write(paths[i], key);
            return key;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            world.Log.Warning($"Saves can't be read or kept without their key: {e.Message}");
            return ofThisRun;
        }
    }

    /// Null when there is none, or a damaged one.
    static string? Read(string path)
    {
        if (!File.Exists(path)) return null;
        string text = File.ReadAllText(path, Encoding.Latin1);
        return text.Length == KeyLength + SumLength && Sum(text[..KeyLength]) == text[KeyLength..] ? text[..KeyLength] : null;
    }

    static void Write(string path, string key)
    {
        File.Delete(path); // a new file is the user's alone from its first byte on
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(path, options);
        stream.Write(Encoding.Latin1.GetBytes(key + Sum(key)));
        stream.Flush(flushToDisk: true);
    }

    static string NewKey() => RandomNumberGenerator.GetHexString(KeyLength);
    static string Sum(string key) => Convert.ToHexString(SHA256.HashData(Encoding.Latin1.GetBytes(key)).AsSpan(0, SumLength / 2));
}
