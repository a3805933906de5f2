using System.Collections;

namespace Ferrowind;

/// Reads the tables that the game is balanced with.
static class DataTable
{
    const string Folder = "data/";

    /// An empty table when there is no file: whoever asks it gets empty answers.
    public static T Read<T>(string file, Func<T, ICollection> rows) where T : class, new()
    {
        var table = World.Current.Assets.Load<T>(Folder + file) ?? new();
        if (rows(table).Count == 0) World.Current.Log.Error($"The table \"{file}\" has no rows");
        return table;
    }
}
