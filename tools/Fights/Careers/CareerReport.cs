using System.Globalization;

namespace Ferrowind.Fights;

/// A table for each player: what his missions took, and what he owned then.
static class CareerReport
{
    static readonly int[] widths = [9, 8, 7, 10, 7, 9, 8, 8];

    public static void Play(Plan plan, TextWriter to) => Parallel.ForEach(plan.Careers, new() { MaxDegreeOfParallelism = plan.Threads }, life =>
    {
        using var career = new Career(life.Player, life.Seed);
        var text = new StringWriter();
        text.WriteLine($"\n{life.Player}, seed {life.Seed}");
        text.WriteLine(Line("mission", "rounds", "stars", "minutes", "level", "cash", "gold", "diamonds"));
        var (rounds, minutes) = (0, 0f);
        foreach (var chapter in career.Play())
        {
            var owned = chapter.Owned;
            text.WriteLine(Line(chapter.Mission, chapter.Rounds, chapter.Stars, (int)chapter.Minutes, chapter.Level, owned.Cash, owned.Gold, owned.Diamonds));
            (rounds, minutes) = (rounds + chapter.Rounds, minutes + chapter.Minutes);
            Console.Error.WriteLine($"{life.Player} {life.Seed}: mission {chapter.Mission} done after {rounds} rounds");
        }
        text.WriteLine(Line("all", rounds, "", (int)minutes));
        lock (to) to.Write(text);
    });

    static string Line(params object[] cells) =>
        string.Concat(cells.Zip(widths, (cell, width) => Convert.ToString(cell, CultureInfo.InvariantCulture)!.PadRight(width)));
}
