namespace Ferrowind;

public sealed partial class UpdateChecker
{
    public static string UpdatedVersion => "1.0";
    public static int RateusOn => 0;
    public static int CloudIdentitySyncInterval => 2880;
    public static bool AdOnExit => false;
    public static int QuickPlayRoundTime => 7;
    public static string QuickPlayMapSequence1 => "1,2,3,4,5";
    public static int MaxRemoter => 8;
    public static int HideRoomBeforeSeconds => 30;
    public static bool DistributePlayersAllowed => true;
    public static bool UpdateRoundStatisticsAllowed => false;
    public static int MinRoomsToDistributePlayers => 1;
    public static int InitCash => 0;
    public static int InitGold => 0;

    /// Ranges of kills by which players are spread over rooms.
    public static string KillRoundsRatioToDistributePlayersAsia => "1-6,7-14,15-50000";

    public static string KillRoundsRatioToDistributePlayersEurope => "1-6,7-14,15-50000";
    public static string KillRoundsRatioToDistributePlayersUsa => "1-6,7-14,15-50000";

    /// The game that one plays is always the newest.
    public static bool IsLatestVersionAvailable() => false;
}
