namespace Ferrowind.Tests;

/// What a player has, and what the scoreboard has promised him.
sealed record Account(string Name, int Cash, int Gold, int Diamonds, int Experience, int Rounds, int Victories, int RoundsOfMission)
{
    public static Account Read()
    {
        var (profile, levels) = (DataManager.Instance.Gamedata, LevelDataHolder.Instance);
        int experience = Enumerable.Range(1, profile.Level - 1).Sum(levels.GetRequiredXP) + profile.Experience;
        return new(profile.playerName, profile.Cash, profile.Gold, profile.Diamond, experience, profile.GamesPlayed, profile.Victories,
            MissionsManager.Instance?.CurrentMissionInPlay?.totalRoundsPlayed ?? 0);
    }

    /// After one round that has paid so much.
    public Account After(RoundReward reward, bool isVictory) => this with
    {
        Cash = Cash + reward.Cash, Gold = Gold + reward.Gold, Diamonds = Diamonds + reward.Diamonds, Experience = Experience + (int)reward.Experience,
        Rounds = Rounds + 1, Victories = Victories + (isVictory ? 1 : 0), RoundsOfMission = RoundsOfMission + 1,
    };
}
