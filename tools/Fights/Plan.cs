/*
 * Reads the command line into the rounds or careers to play. Read starts from the defaults in the
 * fields and gives one wish after another, such as seeds=1-3, to Take, which overwrites a field
 * and tells whether its values are allowed. Take may store values before it refuses them; that
 * does no harm, because Read then drops the whole plan and returns null.
 */
using System.Globalization;

namespace Ferrowind.Fights;

/// Which rounds are to be played.
sealed class Plan
{
    public const string Career = "career";

    static readonly string[] everyArena = ["RuinMaze", "AfghanistanMaze", "OilfactoryMaze", "DarkcityMaze", "IndustrialMaze", "IceworldMaze"];

    static readonly GameMode[] everyMode = [GameMode.DeathMatch, GameMode.TeamdeathMatch, GameMode.HardcoreMode, GameMode.SurvivalMatch];

    string[] players = ["middling"], arenas = everyArena;
    GameMode[] modes = everyMode;
    int[] seeds = [1, 2, 3];

    Plan() { }

    public int Threads { get; private set; } = Environment.ProcessorCount;

    /// <summary>
    /// The defaults give 1 player x 4 modes = 4 groups, and with 6 arenas and 3 seeds 72 rounds.
    /// </summary>
    public IEnumerable<Group> Groups => from player in players from mode in modes select new Group(player, mode);

    /// Every part of the result grows from the beginning.
    public IEnumerable<RoundPlan> Rounds => from seed in seeds from arena in arenas from @group in Groups select new RoundPlan(@group, arena, seed);

    public IEnumerable<(string Player, int Seed)> Careers => from seed in seeds from player in players select (player, seed);

    /// Null when something can't be understood, which it tells.
    public static Plan? Read(string[] wishes, TextWriter complaints)
    {
        var plan = new Plan();
        foreach (string wish in wishes)
        {
            if (plan.Take(wish)) continue;
            complaints.WriteLine($"This can't be played: {wish}");
            return null;
        }
        return plan;
    }

    bool Take(string wish)
    {
        if (wish.Split('=') is not [var name, { Length: > 0 } value]) return false;
        // A name given twice would make equal groups, on which ToDictionary in the main program
        // throws.
        string[] list = [.. value.Split(',').Distinct()];
        switch (name)
        {
            case "players":
                players = list;
                return list.All(Skill.Kinds.ContainsKey);
            case "arenas":
                arenas = list;
                return list.All(everyArena.Contains);
            case "modes":
                // An unknown name becomes None, which everyMode lacks, so the next line refuses
                // it.
                modes = [.. list.Select(mode => Enum.TryParse<GameMode>(mode, out var known) ? known : GameMode.None)];
                return modes.All(everyMode.Contains);
            case "seeds":
                var ends = value.Split('-').Select(Number).ToArray();
                // 4 stands for the seed 4, and 3-5 for 3, 4 and 5. Refused are 0, 5-3, 1-2-3 and
                // words, which Number turns into 0.
                if (ends is not ([> 0] or [> 0, > 0]) || ends[^1] < ends[0]) return false;
                seeds = [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
                return true;
            case "threads":
                Threads = Number(value);
                return Threads > 0;
            default:
                return false;
        }
    }

    /// 0 for what is none.
    static int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
