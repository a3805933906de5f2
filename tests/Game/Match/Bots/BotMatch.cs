using System.Globalization;
using System.Text;

namespace Ferrowind.Tests;

/// A match of bots without a window, and a diary of what each of them does.
sealed class BotMatch(string arena = "AfghanistanMaze", GameMode mode = GameMode.DeathMatch, int minutes = 5, int seed = 1) : IDisposable
{
    const float Frame = 1f / 60, StuckSeconds = 6, StuckRadius = 1.5f, Touching = 1.2f;

    readonly MatchRun match = new(arena, mode, minutes, seed);
    readonly Dictionary<PlayerManager, Diary> diaries = [];

    public World World => match.World;
    public IEnumerable<Diary> Diaries => diaries.Values;

    public void Begin() => match.Begin();

    public void Play(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
        {
            World.Step(Frame);
            match.Do(NoteAll);
        }
        World.Run(0);
    }

    public string Report()
    {
        var text = new StringBuilder("name                  walked  kills deaths  stuck  lowest  crouched  crowded\n");
        foreach (var (bot, diary) in diaries)
            text.AppendLine(CultureInfo.InvariantCulture,
                $"{bot.Object.Name,-20} {diary.Walked,7:0} {diary.Kills,6} {diary.Deaths,6} {diary.Stuck,6:0.0} {diary.Lowest,7:0.0} {diary.Crouched,9:0.0} {diary.Crowded,8:0.0}");
        return text.ToString();
    }

    public void Dispose() => match.Dispose();

    void NoteAll()
    {
        foreach (var player in MatchRun.Manager.playerList.Values)
            if (player.IsAI) Note(player);
    }

    void Note(PlayerManager bot)
    {
        if (!diaries.TryGetValue(bot, out var diary)) diaries[bot] = diary = new() { Last = bot.Transform.Position, Centre = bot.Transform.Position };
        diary.Note(bot, Frame);
    }

    public sealed class Diary
    {
        float sinceProgress;

        public Vector3 Last, Centre;
        public float Walked { get; private set; }
        public float Stuck { get; private set; }
        public float Lowest { get; private set; }
        public float Crouched { get; private set; }

        /// So long he stood against somebody.
        public float Crowded { get; private set; }
        public int Kills { get; private set; }
        public int Deaths { get; private set; }

        public void Note(PlayerManager bot, float time)
        {
            var place = bot.Transform.Position;
            float step = Vector3.Distance(place, Last);
            if (step < 1) Walked += step;
            Last = place;
            Lowest = MathF.Min(Lowest, place.Y);
            (Kills, Deaths) = (bot.playerMissionProgress.NoOfKills, bot.playerMissionProgress.NoOfDeaths);
            if (bot.playerViewManager.stature.LocalScale.Y < 1) Crouched += time;
            if (MatchRun.Manager.playerList.Values.Any(other => other != bot && other.IsAlive() && bot.IsAlive() && Vector3.Distance(other.Transform.Position, place) < Touching)) Crowded += time;
            sinceProgress += time;
            if (Vector3.Distance(place, Centre) > StuckRadius || !bot.IsAlive()) (Centre, sinceProgress) = (place, 0);
            if (sinceProgress > StuckSeconds) Stuck += time;
        }
    }
}
