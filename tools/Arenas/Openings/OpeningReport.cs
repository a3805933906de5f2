using System.Collections.Concurrent;
using System.Globalization;

namespace Ferrowind.Tools;

/// From where in an arena one sees that it isn't a world: standing, crouching and on its ladders. Not each is a fault: one may look out to
/// sea, or stand in a bush.
static class OpeningReport
{
    const float LowEye = 1.9f, Together = 5, Lowest = -50, Highest = 10;
    const int LooksPerPlace = 400, Most = 25, Noticed = 3;

    public static void Write(string arena, TextWriter to)
    {
        var eyes = Eyes(arena);
        using var survey = new ArenaSurvey(arena);
        float landSeenFrom = survey.Arena.Root.Get<Scenery>()!.LandSeenFrom;
        var (high, low) = (new ArenaPicture(survey, showsLand: true), new ArenaPicture(survey, showsLand: false));
        var found = new ConcurrentBag<Look>();
        Parallel.For(0, eyes.Count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, place =>
        {
            var picture = eyes[place].Y > landSeenFrom ? high : low;
            var luck = new Random(place);
            for (int i = 0; i < LooksPerPlace; i++)
                if (picture.Try(eyes[place], Way(Lowest + (Highest - Lowest) * luck.NextSingle(), 360 * luck.NextSingle())) is { } look) found.Add(look);
        });
        foreach (var kind in found.GroupBy(look => look.Blemish).OrderBy(kind => kind.Key))
        {
            int places = kind.GroupBy(look => look.Eye).Count(eye => eye.Count() >= Noticed);
            to.WriteLine($"{kind.Key}: from {places} of {eyes.Count} places");
            List<Look> left = [.. kind];
            for (int i = 0; i < Most && left.Count > 0; i++)
            {
                var where = left.GroupBy(look => Rounded(look.Where)).MaxBy(spot => spot.Count())!.First().Where;
                Tell(where, left.FindAll(IsThere), to);
                left.RemoveAll(IsThere);
                bool IsThere(Look look) => Vector3.Distance(look.Where, where) < Together;
            }
        }
    }

    static List<Vector3> Eyes(string arena)
    {
        using var match = PitFinder.Visit(arena);
        return match.Ask(() =>
        {
            var reached = PitFinder.Explore().Reached;
            List<Vector3> eyes = [.. Enumerable.Range(0, reached.Count).Select(i => reached[i].At + new Vector3(0, reached[i].IsLow ? LowEye : ArenaSurvey.Eye, 0))];
            foreach (var ladder in match.World.Objects.All<Ladder>())
                for (float height = ladder.ladderBottom.Position.Y; height < ladder.ladderTop.Position.Y; height++)
                    eyes.Add(ladder.ladderBottom.Position with { Y = height + ArenaSurvey.Eye });
            return eyes;
        });
    }

    /// The last five numbers are those of a line for `pictures`.
    static void Tell(Vector3 where, List<Look> looks, TextWriter to)
    {
        var eyes = looks.GroupBy(look => look.Eye).ToList();
        var best = eyes.MaxBy(eye => eye.Count())!;
        var way = best.OrderBy(look => look.Way.X).ElementAt(best.Count() / 2).Way;
        float pitch = -float.RadiansToDegrees(MathF.Asin(way.Y)), yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        to.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"  {looks.Count} looks from {eyes.Count} places at {SightReport.Metres(where)}; {best.Key.X:f1} {best.Key.Y:f1} {best.Key.Z:f1} {pitch:f0} {yaw:f0}"));
    }

    static Vector3 Rounded(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y), MathF.Round(place.Z));

    static Vector3 Way(float pitch, float yaw)
    {
        var (up, flat) = MathF.SinCos(float.DegreesToRadians(pitch));
        var (x, z) = MathF.SinCos(float.DegreesToRadians(yaw));
        return new(x * flat, up, z * flat);
    }
}
