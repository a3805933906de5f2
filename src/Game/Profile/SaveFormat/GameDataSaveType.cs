namespace Ferrowind;

/// Players have profiles in this order: new values may only come at the end, with a new version.
sealed class GameDataSaveType : RecordFormat<GameData>
{
    public override void Write(RecordWriter to, GameData data)
    {
        to.Write(data.Cash);
        to.Write(data.Gold);
        to.Write(data.Kills);
        to.Write(data.HeadShots);
        to.Write(data.Victories);
        to.Write(data.Deaths);
        to.Write(data.GamesPlayed);
        to.Write(data.DayCount);
        to.Write(data.MedKit);
        to.Write(data.DbMaxDayCount);
        to.Write(data.FreeGunUpgrade);
        to.Write(data.Experience);
        to.Write(data.Level);
        to.Write(data.LastGiftDateTime);
        to.Write(data.Diamond);
        to.Write(data.XpBoosterPurchased);
        to.Write(data.AdFreePurchased);
        to.Write(data.FbLikeReward);
        to.Write(data.CountryId);
        to.Write(data.playerName);
        to.Write(data.hasProPackActivated);
        to.Write(data.hasPropackPurchased);
        to.Write(data.hasXp150BoostActivated);
        to.Write(data.hasXp200BoostActivated);
        to.Write(data.haveFreeCrate);
        to.Write(data.Unlockgun);
        to.Write(data.RentgunsList);
        to.Write(data.loggedInOnce);
        to.Write(data.upgradeLevel);
        to.Write(data.ammoCount);
        to.Write(data.killCount);
        to.Write(data.equipedPrimaryGunId);
        to.Write(data.equipedSecondaryGunId);
        to.Write(data.preEquipedPrimaryGunId);
        to.Write(data.preEquipedSecondaryGunId);
        to.Write(data.gameSettings);
        to.Write(data.LastClaimCrateDateTime);
        to.Write(data.LastXpandCashBonusTime);
        to.Write(data.LastPropackTime);
    }

    public override GameData Read(RecordReader from) => new()
    {
        Cash = from.Read<int>(),
        Gold = from.Read<int>(),
        Kills = from.Read<int>(),
        HeadShots = from.Read<int>(),
        Victories = from.Read<int>(),
        Deaths = from.Read<int>(),
        GamesPlayed = from.Read<int>(),
        DayCount = from.Read<int>(),
        MedKit = from.Read<int>(),
        DbMaxDayCount = from.Read<int>(),
        FreeGunUpgrade = from.Read<int>(),
        Experience = from.Read<int>(),
        Level = from.Read<int>(),
        LastGiftDateTime = from.Read<DateTime>(),
        Diamond = from.Read<int>(),
        XpBoosterPurchased = from.Read<bool>(),
        AdFreePurchased = from.Read<bool>(),
        FbLikeReward = from.Read<bool>(),
        CountryId = from.Read<int>(),
        playerName = from.Read<string>(),
        hasProPackActivated = from.Read<bool>(),
        hasPropackPurchased = from.Read<bool>(),
        hasXp150BoostActivated = from.Read<bool>(),
        hasXp200BoostActivated = from.Read<bool>(),
        haveFreeCrate = from.Read<bool>(),
        Unlockgun = from.Read<ObservableIntList>(),
        RentgunsList = from.Read<ObservableIntList>(),
        loggedInOnce = from.Read<bool>(),
        upgradeLevel = from.Read<IntValuedDictionary>(),
        ammoCount = from.Read<IntValuedDictionary>(),
        killCount = from.Read<IntValuedDictionary>(),
        equipedPrimaryGunId = from.Read<int>(),
        equipedSecondaryGunId = from.Read<int>(),
        preEquipedPrimaryGunId = from.Read<int>(),
        preEquipedSecondaryGunId = from.Read<int>(),
        gameSettings = from.Read<GameSettings>(),
        LastClaimCrateDateTime = from.Read<DateTime>(),
        LastXpandCashBonusTime = from.Read<DateTime>(),
        LastPropackTime = from.Read<DateTime>(),
    };
}
