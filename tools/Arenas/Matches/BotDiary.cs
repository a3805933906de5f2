namespace Ferrowind.Tools;

/// Where one bot went, stood and died.
public sealed class BotDiary(Vector3 start)
{
    const float Patience = 6, Radius = 1.5f, Touching = 1.2f, LongestStep = 1;
    const float TrailSpacing = 0.5f;

    Vector3 last = start, resting = start;
    float sinceResting;
    bool wasAlive = true, wasClimbing;

    public List<Vector3> Trail { get; } = [];
    public List<Vector3> Deaths { get; } = [];

    /// The places where it stood about for no good reason, once for each second.
    public List<Vector3> Halts { get; } = [];

    public float Walked { get; private set; }
    public float Still { get; private set; }
    public float Lowest { get; private set; }
    public float Crouched { get; private set; }

    /// So long it stood against somebody.
    public float Crowded { get; private set; }
    public int Kills { get; private set; }
    public int Climbs { get; private set; }

    /// So long it held a high place.
    public float OnWatch { get; private set; }

    public void Note(PlayerManager bot, float time)
    {
        var place = bot.Transform.Position;
        bool isAlive = bot.IsAlive();
        if (wasAlive && !isAlive) Deaths.Add(place);
        wasAlive = isAlive;

        float step = Vector3.Distance(place, last);
        if (step < LongestStep) Walked += step;
        if (isAlive && (Trail.Count == 0 || Vector3.Distance(place, Trail[^1]) > TrailSpacing)) Trail.Add(place);
        last = place;
        Lowest = MathF.Min(Lowest, place.Y);
        Kills = bot.playerMissionProgress.NoOfKills;
        if (bot.playerViewManager.stature.LocalScale.Y < 1) Crouched += time;
        if (isAlive && MatchRun.OthersAlive(bot).Any(other => Vector3.Distance(other.Transform.Position, place) < Touching)) Crowded += time;

        var hub = bot.Object.Get<BaseScript>()!;
        if (hub.navigation.IsClimbing && !wasClimbing) Climbs++;
        wasClimbing = hub.navigation.IsClimbing;
        if (hub.keepsWatch) OnWatch += time;

        bool hasReason = !isAlive || hub.inCover || hub.keepsWatch;
        if (hasReason || Vector3.Distance(place, resting) > Radius) (resting, sinceResting) = (place, 0);
        sinceResting += time;
        if (sinceResting < Patience) return;
        if ((int)Still != (int)(Still += time)) Halts.Add(place);
    }
}
