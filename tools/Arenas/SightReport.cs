using System.Globalization;

namespace Ferrowind.Tools;

/// Who sees whom in an arena, and where one may appear unseen. Places are told in the metres of the arena's source.
static class SightReport
{
    const int Most = 900;

    public static void Write(ArenaSurvey survey, TextWriter to)
    {
        using var _ = survey.World.Enter();
        var places = survey.Places();
        to.WriteLine($"{places.Count} places, {places.Count(p => p.Y > 5)} of them upstairs");
        places = [.. places.Where((_, i) => i % Math.Max(1, places.Count / Most) == 0)];

        var lines = new List<(float Length, Vector3 From, Vector3 To)>();
        int[] seen = new int[places.Count];
        for (int i = 0; i < places.Count; i++)
        {
            for (int k = i + 1; k < places.Count; k++)
            {
                if (!survey.Sees(places[i], places[k])) continue;
                seen[i]++;
                seen[k]++;
                lines.Add((Vector3.Distance(places[i], places[k]), places[i], places[k]));
            }
        }
        double visible = lines.Count * 200.0 / places.Count / places.Count, far = lines.Count(l => l.Length > 60) * 100.0 / lines.Count;
        to.WriteLine(Text($"one sees {visible:f1} % of all places; {far:f1} % of the lines are longer than 60 units"));
        to.WriteLine("longest lines of sight:");
        var told = new List<(float Length, Vector3 From, Vector3 To)>();
        foreach (var line in lines.OrderByDescending(l => l.Length))
        {
            if (told.Any(t => Near(t, line))) continue;
            told.Add(line);
            to.WriteLine(Text($"  {line.Length:f0} units  {Metres(line.From)} - {Metres(line.To)}"));
            if (told.Count == 12) break;
        }
        to.WriteLine("most seen places:");
        foreach (int i in Enumerable.Range(0, places.Count).OrderByDescending(i => seen[i]).Where((_, n) => n % 12 == 0).Take(6))
            to.WriteLine(Text($"  {seen[i] * 100.0 / places.Count:f0} %  {Metres(places[i])}"));
    }

    static bool Near((float, Vector3 From, Vector3 To) a, (float, Vector3 From, Vector3 To) b) =>
        Near(a.From, b.From) && Near(a.To, b.To) || Near(a.From, b.To) && Near(a.To, b.From);

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 12;

    public static string Metres(Vector3 place) => Text($"({place.X / 2:f1}, {place.Z / 2:f1}, {place.Y / 2:f1})");

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
