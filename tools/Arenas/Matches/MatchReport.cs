using System.Globalization;

namespace Ferrowind.Tools;

/// What a match tells the designer of its arena.
static class MatchReport
{
    const float Seen = 6, Crowd = 15, Upstairs = 5, Spot = 4, Quarter = 12;
    const int Most = 8, Few = 2;

    public static void Write(BotMatch match, TextWriter to)
    {
        using var _ = match.World.Enter();
        var places = BotController.Instance!.Places.WanderPoints;
        var trails = match.Diaries.SelectMany(diary => diary.Trail).ToList();
        var deaths = match.Diaries.SelectMany(diary => diary.Deaths).ToList();
        var lonely = places.Where(place => !trails.Exists(step => Vector3.Distance(step, place) < Seen)).ToList();

        to.WriteLine(Text($"{100 - lonely.Count * 100f / places.Count:f0} % of {places.Count} places visited"));
        int high = places.Count(IsHigh), visited = high - lonely.Count(IsHigh), climbs = match.Diaries.Sum(diary => diary.Climbs);
        float steps = trails.Count(IsHigh) * 100f / trails.Count, watch = match.Diaries.Sum(diary => diary.OnWatch);
        to.WriteLine(Text($"{visited} of {high} places upstairs visited, {steps:f0} % of all steps there, {climbs} climbs on ladders, {watch:f0} s on watch"));
        WriteSpots("nobody went to", lonely, Quarter, " places");
        var worst = deaths.Select(death => (Place: death, Count: deaths.Count(other => Vector3.Distance(other, death) < Crowd)))
            .OrderByDescending(spot => spot.Count).FirstOrDefault();
        to.WriteLine(Text($"{deaths.Count} deaths, {worst.Count} of them about {SightReport.Metres(worst.Place)}"));
        WriteSpots("stood about at", match.Diaries.SelectMany(diary => diary.Halts), Spot, " s");

        void WriteSpots(string what, IEnumerable<Vector3> found, float size, string unit)
        {
            var spots = found.GroupBy(place => (MathF.Round(place.X / size), MathF.Round(place.Y / Upstairs), MathF.Round(place.Z / size)));
            foreach (var spot in spots.Where(spot => spot.Count() > Few).OrderByDescending(spot => spot.Count()).Take(Most))
                to.WriteLine($"  {what} {SightReport.Metres(spot.First())}: {spot.Count()}{unit}");
        }
    }

    static bool IsHigh(Vector3 place) => place.Y > Upstairs;

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
