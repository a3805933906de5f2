namespace Ferrowind.Tests;

/// How death matches end for one kind of player: of a hundred, so many bring the first, second and third place, each with some kills.
sealed record Skill(int First, int Second, int Third, int FewestKills, int MostKills)
{
    const int Players = 8, KillsPerHeadShot = 4;

    /// As scripted players fare against the bots; nobody has measured the expert.
    public static readonly Dictionary<string, Skill> Kinds = new()
    {
        ["novice"] = new(15, 25, 15, 11, 20),
        ["middling"] = new(45, 25, 15, 14, 28),
        ["expert"] = new(75, 15, 5, 22, 40),
    };

    public (int Place, PlayerManager.PlayerMissionProgressData Deeds) Play(Random luck)
    {
        int draw = luck.Next(100), kills = luck.Next(FewestKills, MostKills + 1);
        int place = draw < First ? 1 : draw < First + Second ? 2 : draw < First + Second + Third ? 3 : luck.Next(4, Players + 1);
        return (place, new() { NoOfKills = kills, NoOfHeadShots = kills / KillsPerHeadShot });
    }
}
