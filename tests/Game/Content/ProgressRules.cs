using static Ferrowind.Tests.Content.Arsenal;

namespace Ferrowind.Tests.Content;

public sealed class ProgressRules
{
    const int MostUpgrades = 3;

    /// Kinds of tasks that something in a match or the menu counts.
    static readonly string[] counted =
        ["killWithGun", "killInRounds", "killInRow", "killInRowWithGun", "killWithAxe", "killWithKnife", "useMedkit", "useGrenade",
        "rentCrate", "claimFreeCrate", "victory", "headshots", "gainExp", "totalKill", "gunRent", "gunUnlock", "gunUpgrade", "useSmokeBomb", "useFlashBomb",
        "useSoundwaveBomb"];

    static readonly Dictionary<string, int> weaponOfTask = new()
    {
        ["useMedkit"] = MedKit, ["useGrenade"] = 29, ["useSmokeBomb"] = 34, ["useFlashBomb"] = 35, ["useSoundwaveBomb"] = 36, ["killWithKnife"] = Knife,
        ["killWithAxe"] = Axe,
    };

    static readonly Row[] levels = Row.File("levels")["levelDataList"].List;

    [Fact]
    public void Levels_rise_at_a_pace_that_one_plays_for()
    {
        using var found = new Findings();
        var needed = levels.Select(l => l["requiredXp"].Int).ToArray();
        double rounds = needed.SkipLast(1).Sum() / (double)Round.Xp;
        found.Expect(levels.Select(l => l["levelNo"].Int).SequenceEqual(Enumerable.Range(1, TopLevel)), "one row for every level");
        found.Expect(needed[0] > 0 && needed.SequenceEqual(needed.Order().Distinct()), "experience of the levels must rise");
        found.Expect(needed[0] < Round.Xp && rounds is >= 150 and <= 400, $"{rounds:0} rounds to the last level");
    }

    [Fact]
    public void Missions_can_be_done_and_read()
    {
        using var found = new Findings();
        var missions = Row.File("missions")["missionsDataList"].List;
        var terms = Row.File("texts.en")["terms"];
        found.Expect(missions.Select(m => m["missionId"].Int).SequenceEqual(Enumerable.Range(1, missions.Length)), "mission ids run from 1 in list order");
        found.Unique("mission name", missions.Select(m => m["missionName"].Text));
        found.Unique("kills in rounds (they share one counter)",
            missions.SelectMany(m => m["missionTasks"].List)
                .Where(t => t["missionParam"].Text == "killInRounds").Select(t => (t["value"].Int, t["totalRounds"].Int)));
        foreach (var m in missions)
        {
            var me = $"mission {m["missionId"].Int}";
            var cash = new[] { "threeStar", "twoStar", "oneStar", "retryReward" }.Select(s => m[s]["cashReward"].Int).ToArray();
            found.Expect(m["missionTasks"].List.Length > 0 && m["threeStar"]["maxRound"].Int < m["twoStar"]["maxRound"].Int, $"{me}: tasks or star rounds");
            found.Expect(cash.SequenceEqual(cash.OrderDescending().Distinct()), $"{me}: fewer stars must pay less");
            foreach (var task in m["missionTasks"].List) CheckTask(found, me, m["missionId"].Int, task, terms[task["description"].Text].Text);
        }
    }

    static void CheckTask(Findings found, string me, int mission, Row task, string text)
    {
        string kind = task["missionParam"].Text;
        int gun = task["requiredGunId"].Int, value = task["value"].Int;
        bool isGun = ById.TryGetValue(gun, out var weapon) && !task["requiredGunId"].IsNone;
        found.Expect(counted.Contains(kind), $"{me}: nothing counts {kind}");
        found.Expect(text != "", $"{me}: description {task["description"].Text}");
        found.Expect(gun == weaponOfTask.GetValueOrDefault(kind, gun), $"{me}: {kind} counts another weapon");
        found.Expect(text.Contains("GUNNAME", StringComparison.Ordinal) == isGun, $"{me}: the text of {kind} and its weapon do not fit");
        found.Expect(!text.Contains("STATIC", StringComparison.Ordinal) || kind == "gunUpgrade" && value is >= 0 and < MostUpgrades,
            $"{me}: {kind} leaves a gap in its text");
        found.Expect(kind != "gunUpgrade" || value < weapon["weaponUpgradeParameters"].List.Length, $"{me}: no such upgrade");
        found.Expect(kind is not ("gunRent" or "gunUnlock") || weapon["weaponUnlockParameters"]["price"].Int > 0, $"{me}: weapon {gun} cannot be bought");
        // Three to five rounds a mission: the gun must be within reach by then.
        if (isGun && (Primary.Contains(gun) || Secondary.Contains(gun)))
            found.Expect(weapon["weaponUnlockParameters"]["fixedLevel"].Int <= LevelAfter(3 + 4 * mission),
                $"{me}: weapon {gun} comes later than this mission");
    }

    static int LevelAfter(int rounds)
    {
        int xp = rounds * Round.Xp, level = 1;
        for (; level < TopLevel && xp > levels[level - 1]["requiredXp"].Int; level++) xp -= levels[level - 1]["requiredXp"].Int;
        return level;
    }
}
