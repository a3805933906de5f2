using System.Collections;

namespace Ferrowind;

/// Reads the tables that the game is balanced with.
static class DataTable
{
    const string Folder = "data/";

    static readonly WorldValue<List<string>> empty = new(() => []);

    /// Those without rows so far.
    public static IReadOnlyList<string> Empty => empty.Value;

    /// An empty table when there is no file: whoever asks it gets empty answers.
    public static T Read<T>(string file, params Func<T, ICollection>[] rows) where T : class, new()
    {
        var table = World.Current.Assets.Load<T>(Folder + file) ?? new();
        if (rows.All(each => each(table).Count > 0)) return table;
        World.Current.Log.Error($"The table \"{file}\" has no rows");
        empty.Value.Add(file);
        return table;
    }
}
