/*
 * Prints the tallies as text: a table for each kind of player, with a column for each mode and the
 * wanted values at the end. The rows array holds the layout, and a new figure needs just a new
 * entry with its name, a function from Tally to text, and the wish. Share and Seconds give a dash
 * where nothing was counted.
 */
using System.Globalization;

namespace Ferrowind.Fights;

/// A table for each kind of player: how it is in each mode, and how it should be in death match.
static class Report
{
    /// <summary>
    /// The median gap is multiplied by RifleHits: 0.1 s between shots shows as 1.5 s.
    /// </summary>
    const int NameWidth = 50, ColumnWidth = 17, RifleHits = 15;

    /// <summary>
    /// Kills are divided by at least 1, so 7 kills without a death show as 7.0.
    /// </summary>
    static readonly (string Name, Func<Tally, string> Value, string Wanted)[] rows =
    [
        ("rounds", t => Number(t.Rounds, "0"), ""),
        ("deaths a minute", t => Number(t.Deaths / t.Minutes, "0.0"), "18 to 25"),
        ("player: kills per death", t => Number(t.PlayerKills / MathF.Max(1, t.PlayerDeaths), "0.0"), "middling 1.5 to 2.5, novice 0.8 to 1.3"),
        ("player: rounds won", t => Share(t.Victories, t.Rounds), "middling 33 to 50 %"),
        ("bots' shots that hit", t => Share(t.BotHits, t.BotShots), "30 to 50 %"),
        ("a bot kills a bot of full health", t => Seconds(t.Duels), "1.1 s"),
        ($"{RifleHits} shots of the first rifle", t => Seconds(t.RifleGaps, RifleHits), "1.7 s"),
        ("bots killed by their own grenade, of all throws", t => Share(t.DeathsByOwnGrenade, t.BotThrows), "under 2 %"),
        ("a dead player waits for the next round", t => Seconds(t.Waits), ""),
        ("... at worst", t => t.Waits.Count == 0 ? "-" : Number(t.Waits.Max(), "0.0 s"), ""),
    ];

    public static void Write(IReadOnlyDictionary<Group, Tally> tables, TextWriter to)
    {
        // Heading and rows run through the same group in the same order, which keeps values under
        // their mode.
        foreach (var table in tables.GroupBy(column => column.Key.Player))
        {
            to.WriteLine();
            to.WriteLine(Line(table.Key, table.Select(column => column.Key.Mode.ToString()), "wanted in death match"));
            foreach (var (name, value, wanted) in rows) to.WriteLine(Line(name, table.Select(column => value(column.Value)), wanted));
        }
    }

    static string Line(string name, IEnumerable<string> columns, string wanted) =>
        name.PadRight(NameWidth) + string.Concat(columns.Select(text => text.PadRight(ColumnWidth))) + wanted;

    static string Number(float number, string format) => number.ToString(format, CultureInfo.InvariantCulture);
    /// <summary>
    /// 1 of 3 gives 33.3 %, 1 of 2 gives 50 %. Without its quotes the % would multiply by 100 once
    /// more.
    /// </summary>
    static string Share(int part, int all) => all == 0 ? "-" : Number(100f * part / all, "0.# '%'");

    /// The median.
    static string Seconds(List<float> found, int times = 1) => found.Count == 0 ? "-" : Number(found.Order().ElementAt(found.Count / 2) * times, "0.0 s");
}
