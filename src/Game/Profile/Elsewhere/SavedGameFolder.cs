using System.Text.Json;

namespace Ferrowind;

/// A folder that several computers share. Each player writes only his own file there, so that no two ever fight over one.
sealed partial class SavedGameFolder(string path, string player, Log log)
{
    const string FileName = "gameData", Ending = ".json";
    const long MostBytes = 4_000_000; // a thousand times what a player has

    public string Place => path;
    public string Player => player;

    string OwnFile => Path.Combine(path, $"{FileName} {player}{Ending}");

    /// What this computer wrote last, and what the others wrote, the best first.
    public (SavedGame? Own, List<SavedGame> Others) Read()
    {
        if (!Path.IsPathFullyQualified(path)) throw new IOException($"{path} is no whole path");
        SavedGame? own = null;
        var others = new List<SavedGame>();
        foreach (string file in Directory.GetFiles(path, FileName + "*" + Ending))
        {
            if (TryRead(file) is not { } game) continue;
            if (file == OwnFile) own = game;
            else others.Add(game);
        }
        return (own, [.. others.OrderByDescending(game => (game.Rounds, game.Time))]);
    }

    /// Whole, or not at all: another computer may read at any time.
    public void Write(string text)
    {
        string fresh = OwnFile + ".new";
        File.WriteAllText(fresh, text);
        File.Move(fresh, OwnFile, overwrite: true);
    }

    SavedGame? TryRead(string file)
    {
        try
        {
            if (new FileInfo(file).Length > MostBytes) throw new IOException("It is far too large");
            return SavedGame.Parse(File.ReadAllText(file));
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning($"The saved game {file} can't be read: {e.Message}");
            return null;
        }
    }
}
