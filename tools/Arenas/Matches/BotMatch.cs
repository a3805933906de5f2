using System.Globalization;
using System.Text;

namespace Ferrowind.Tools;

/// A match of bots without a window, and a diary of what each of them does.
public sealed class BotMatch(string arena = "AfghanistanMaze", GameMode mode = GameMode.DeathMatch, int minutes = 5, int seed = 1) : IDisposable
{
    const float Frame = 1f / 60;

    readonly MatchRun match = new(arena, mode, minutes, seed);
    readonly Dictionary<PlayerManager, BotDiary> diaries = [];

    public World World => match.World;
    public IReadOnlyCollection<BotDiary> Diaries => diaries.Values;
    public ArrivalDiary Arrivals { get; } = new();

    public void Begin() => match.Begin();

    /// The player walks about, too, and shoots nobody.
    public void LetPlayerStroll() => match.Do(() => MatchRun.Me.Object.Add<Stroller>());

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
        var text = new StringBuilder("name                  walked  kills deaths  still  lowest  crouched  crowded\n");
        foreach (var (bot, diary) in diaries)
            text.AppendLine(CultureInfo.InvariantCulture, $"{bot.Object.Name,-20} {diary.Walked,7:0} {diary.Kills,6} {diary.Deaths.Count,6} "
                + $"{diary.Still,6:0.0} {diary.Lowest,7:0.0} {diary.Crouched,9:0.0} {diary.Crowded,8:0.0}");
        return text.ToString();
    }

    public void Dispose() => match.Dispose();

    void NoteAll()
    {
        Arrivals.Note(Frame);
        foreach (var player in MatchRun.Manager.playerList.Values)
            if (player.IsAI) Note(player);
    }

    void Note(PlayerManager bot)
    {
        if (!diaries.TryGetValue(bot, out var diary)) diaries[bot] = diary = new(bot.Transform.Position);
        diary.Note(bot, Frame);
    }
}
