using System.Globalization;

namespace Ferrowind.Tools;

/// Picks places all over an arena, each with the direction in which there is most to see.
static class ViewFinder
{
    public static void Write(ArenaSurvey survey, string folder, int count, TextWriter to)
    {
        using var _ = survey.World.Enter();
        var places = survey.Places();
        var chosen = new List<Vector3> { places[0] };
        while (chosen.Count <= count) chosen.Add(places.MaxBy(place => chosen.Min(other => Vector3.Distance(place, other))));
        for (int i = 1; i <= count; i++)
        {
            var eye = chosen[i] + new Vector3(0, ArenaSurvey.Eye, 0);
            float yaw = survey.Outlook(chosen[i]);
            to.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{folder}/{i:00}.png {eye.X:f1} {eye.Y:f1} {eye.Z:f1} 2 {yaw:f0} 75"));
        }
    }
}
