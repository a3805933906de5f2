namespace Ferrowind;

/// Rewards, prices, times and ids that the whole game reads here. A scene may set others.
public sealed partial class DataManager
{
    // Weapons and things by id
    public int grenadeId = Explosives.Frag, smokeBombId = Explosives.Smoke, flashBombId = Explosives.Flash, soundWaveId = Explosives.Soundwave,
        medkitId = Supplies.MedkitId, knifeId = 31, axeId = 32;
    public int tutorialPrimaryGunId = 10, tutorialSecondaryGunId = 24;

    /// What kills when a barrel or a car explodes.
    public int explosionId = (int)Mishap.Blast;

    /// The soldier who carries rockets, and how many.
    public int rocketDhariKheladiId = 14, totelRocketUsageCount = 8;

    /// Given, never sold.
    public List<int> specialGunName = [28, 9];

    /// What bots may carry.
    public List<int> aiNeApvaniGuns = [0, 3, 1, 5, 4];

    // What a round pays, by place
    public int victoryXp = 320, victoryCash = 500, victoryGold = 100, victoryDiamond = 1;
    public int runnerUpXp = 280, runnerUpCash = 400, runnerUpGold = 80, runnerUpDiamond = 1;
    public int secondRunnerUpXp = 240, secondRunnerUpCash = 350, secondRunnerUpGold = 70, secondRunnerUpDiamond = 1;
    public int roundXp = 200, roundCash = 250, roundGold = 50, roundDiamond = 1;
    public int teamWinCash = 100, teamWinGold = 20, teamWinDiamond;

    // Tuned in crates.json and weapons.json, which ContentPrices hands over at the start
    public int medkitPrice = 60, rentCratePrice = 4000;
    public float rentCrateTimeInMinute = 10;
    public List<int> rentableGunsFromCrate = [13, 1, 12, 5, 2];

    // Adverts and gifts
    public int watchVideoCash = 250, watchVideoGold = 50, watchVideoToSkipMinute = 10, diamondRewardFirstLogin = 5;
    public int maxDayDailyBonus = 20, minDayDailyBonus = 10, propackActivationMinutes = 10;
    public float rentGunTimeInMinutes = 10;

    // Matches; times in seconds. A med-kit can be used below this health; what it gives is UpdateChecker.MedKitHealth.
    public int medKitHealthValue = 75, survivorHelathValue = 10, longShotDistance = 60, flashBombEffectTime = 6;
    public bool medKitUsageLimitApplied = true;
    public float proPackGasGunDamagePercentage = 20, healthIncreaseFactor = 2, timeForWeaponPickup = 7;
    public int timeToWaitBeforeRespawning = 16, timeToWaitAfterRoundLimitReached = 16, timeToWaitScoreToBonusLimitReached = 5;
    public float remoterOutlineOrhoSize = 1, remoterOutlinePerspecSize = 1;

    // Rooms and maps
    public int continousRoundsInQuickPlay = 2, totalMaps = 3;
    public float minPlayersToJoinInLan = 2;
    public bool aiAllowedInOnline = true;
    public List<int> notAllowedMapInSurvival { get => field ?? MapHolder.Instance.notAllowedMapInSurvival; set; }

    // Menus
    public bool tutorialAllowed;
    public int temporaryScreen = 1, permanentScreen = 2;

    /// With it one may buy every gun that is sold for cash.
    public int maxLevelNoForBuyAllGun { get => field > 0 ? field : WeaponUpgradeDataHolder.Instance.HighestLevel; set; }

    /// Full scale of the bars in the gun shop.
    public float killTimeAbsolute = WeaponPace.FullPower, fireRateAbsolute = WeaponPace.FullFireRate, reloadSpeedAbsolute = WeaponPace.FullReloadSpeed;
}
