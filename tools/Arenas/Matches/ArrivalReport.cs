using System.Globalization;

namespace Ferrowind.Tools;

/// How many come back before somebody's eyes, and where.
static class ArrivalReport
{
    public static void Write(string arena, int minutes, int[] seeds, TextWriter to)
    {
        foreach (var mode in new[] { GameMode.DeathMatch, GameMode.TeamdeathMatch }) Write(arena, mode, minutes, seeds, to);
    }

    static void Write(string arena, GameMode mode, int minutes, int[] seeds, TextWriter to)
    {
        var arrivals = Play(arena, mode, minutes, seeds).SelectMany(diary => diary.Arrivals).ToList();
        float seen = Share(a => a.IsSeen), seenByEnemy = Share(a => a.IsSeenByEnemy);
        to.WriteLine(Text($"{arena} {mode}: {arrivals.Count} came back, {seen:f0} % in somebody's sight, {seenByEnemy:f0} % in an enemy's"));
        foreach (var place in arrivals.GroupBy(a => SightReport.Metres(a.Place)).OrderByDescending(place => place.Count(a => a.IsSeenByEnemy)))
            to.WriteLine($"  {place.Key}: {place.Count(a => a.IsSeenByEnemy)} of {place.Count()}");

        float Share(Func<ArrivalDiary.Arrival, bool> isCounted) => arrivals.Count(isCounted) * 100f / Math.Max(1, arrivals.Count);
    }

    public static List<ArrivalDiary> Play(string arena, GameMode mode, int minutes, int[] seeds) =>
        [.. seeds.AsParallel().Select(seed => Play(arena, mode, minutes, seed))];

    static ArrivalDiary Play(string arena, GameMode mode, int minutes, int seed)
    {
        using var match = new BotMatch(arena, mode, minutes + 2, seed);
        match.Begin();
        match.LetPlayerStroll();
        match.Play(minutes * 60);
        return match.Arrivals;
    }

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
