namespace Ferrowind;

/// What a round is worth to the player.
public readonly record struct RoundReward(float Experience, int Cash, int Gold, int Diamonds)
{
    const float BoostedKill = 0.5f, SmallBooster = 1.5f, LargeBooster = 2;

    /// By the place among the others; the winner's team gets a little more money.
    public static RoundReward Of(int place, bool isVictory, bool hasTeamWon, PlayerManager.PlayerMissionProgressData deeds,
        int killsWithCrateBooster, GameMode mode)
    {
        var rules = DataManager.Instance;
        var (xp, cash, gold, diamonds) = isVictory ? (rules.victoryXp, rules.victoryCash, rules.victoryGold, rules.victoryDiamond) : place switch
        {
            2 => (rules.runnerUpXp, rules.runnerUpCash, rules.runnerUpGold, rules.runnerUpDiamond),
            3 => (rules.secondRunnerUpXp, rules.secondRunnerUpCash, rules.secondRunnerUpGold, rules.secondRunnerUpDiamond),
            _ => (rules.roundXp, rules.roundCash, rules.roundGold, rules.roundDiamond),
        };
        if (hasTeamWon) (cash, gold, diamonds) = (cash + rules.teamWinCash, gold + rules.teamWinGold, diamonds + rules.teamWinDiamond);
        int kill = UpdateChecker.XpPerKill1;
        float experience = BoostedKill * killsWithCrateBooster * kill + xp + kill * deeds.NoOfKills
            + (UpdateChecker.XpPerHeadShot - kill) * deeds.NoOfHeadShots;
        var reward = new RoundReward(experience, cash, gold, diamonds);
        return reward.Times(GameModeInjector.RulesOf(mode)?.RewardMultiplier ?? 1).Boosted();
    }

    /// Whole pieces of money; the rest is lost.
    public RoundReward Times(float factor) => new(Experience * factor, (int)(Cash * factor), (int)(Gold * factor), (int)(Diamonds * factor));

    /// Both boosters of the profile count, one after the other.
    RoundReward Boosted()
    {
        var profile = DataManager.Instance.Gamedata;
        float experience = Experience;
        if (profile.hasXp150BoostActivated || profile.XpBoosterPurchased) experience = (int)(experience * SmallBooster);
        if (profile.hasXp200BoostActivated) experience = (int)(experience * LargeBooster);
        return this with { Experience = experience };
    }
}
