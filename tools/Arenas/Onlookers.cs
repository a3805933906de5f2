namespace Ferrowind.Tools;

/// Where people are in matches of bots, and so how often somebody would see a newcomer.
sealed class Onlookers(ArenaSurvey survey, IEnumerable<ArrivalDiary> diaries)
{
    const int Between = 3, Samples = 12;
    const float Exposed = 0.35f, Comrade = 0.5f;

    readonly ArrivalDiary.Onlooker[][] moments = [.. diaries.SelectMany(diary => diary.Moments).Where((_, i) => i % Between == 0)];

    /// The part of all moments in which somebody sees the place. In a team, being seen by one's own counts half.
    public float Seeing(Vector3 place, int team)
    {
        float first = Seeing(place, team, moments.Where((_, i) => i % Samples == 0));
        return first > Exposed ? first : Seeing(place, team, moments);
    }

    float Seeing(Vector3 place, int team, IEnumerable<ArrivalDiary.Onlooker[]> during) => during.Average(moment =>
    {
        float seen = 0;
        foreach (var (from, side) in moment)
        {
            float counts = team > 0 && side == team ? Comrade : 1;
            if (counts > seen && survey.EyesMeet(from, place)) seen = counts;
        }
        return seen;
    });
}
