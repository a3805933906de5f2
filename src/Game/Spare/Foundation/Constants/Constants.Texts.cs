namespace Ferrowind;

public static partial class Constants
{
    public const string WantLogOut = "WantLogOut", UpdateVersion = "UpdateVersion", EnjoyVersion = "EnjoyVersion", SycFailMsg = "SycFailMsg",
        aWSErrorLater = "aWSErrorLater", LogoutTip = "LogoutTip";

    // Daily gifts of twenty and of ten days; there is no text for the tenth of the twenty
    public const string DBD1 = "DBD1", DBD2 = "DBD2", DBD3 = "DBD3", DBD4 = "DBD4", DBD5 = "DBD5", DBD6 = "DBD6", DBD7 = "DBD7", DBD8 = "DBD8", DBD9 = "DBD9",
        DBD11 = "DBD11", DBD12 = "DBD12", DBD13 = "DBD13", DBD14 = "DBD14", DBD15 = "DBD15", DBD16 = "DBD16", DBD17 = "DBD17", DBD18 = "DBD18", DBD19 = "DBD19",
        DBD20 = "DBD20", DBD3OR = "DBD3OR", DBD12OR = "DBD12OR";

    public const string DBDS0 = "DBDS0", DBDS1 = "DBDS1", DBDS2 = "DBDS2", DBDS3 = "DBDS3", DBDS4 = "DBDS4", DBDS5 = "DBDS5", DBDS6 = "DBDS6", DBDS7 = "DBDS7",
        DBDS8 = "DBDS8", DBDS9 = "DBDS9", DBDS6OR = "DBDS6OR", DBDS8OR = "DBDS8OR";

    // News cards
    public const string Not1 = "Not1", Not2 = "Not2", Not3 = "Not3", Not4 = "Not4", Not5 = "Not5", Not6 = "Not6", Not7 = "Not7", Not8 = "Not8", Not9 = "Not9",
        Not10 = "Not10", Not11 = "Not11", Not12 = "Not12", Not13 = "Not13", Not14 = "Not14", Not15 = "Not15", Not16 = "Not16", Not17 = "Not17";

    // Tasks of missions
    public const string killWithGun = "5 Kill by MK18", killInRowWithGun = "5 Kill in a row by MK18", killInRow = "5 Kill in a row",
        killInRounds = "Kill {[VALUE]} in {[ROUND]} rounds", useXStatic = "Use {[VALUE]} {[STATIC]}", useStatic = "Use {[STATIC]}",
        victory = "{[VALUE]} Victory", headshots = "{[VALUE]} Headshots", gainXp = "{[VALUE]} Exp", totalKill = "Kill {[VALUE]}",
        gunUpgrade = "{[STATIC]} upgrade of {[GUNNAME]}", gunUnlock = "Unlock {[GUNNAME]}", gunRent = "Take {[GUNNAME]} on Rent";

    public const string PlayRequest = "sent you a play request", ChallengeText = "Challenge you to Play";
}
