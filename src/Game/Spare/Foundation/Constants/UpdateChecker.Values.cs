namespace Ferrowind;

public sealed partial class UpdateChecker
{
    public static int InitCash => 0;
    public static int InitGold => 0;

    /// Ranges of kills by which players are spread over rooms.
    public static string KillRoundsRatioToDistributePlayersAsia => "1-6,7-14,15-50000";

    public static string KillRoundsRatioToDistributePlayersEurope => "1-6,7-14,15-50000";
    public static string KillRoundsRatioToDistributePlayersUsa => "1-6,7-14,15-50000";

    /// The game that one plays is always the newest.
    public static bool IsLatestVersionAvailable() => false;
}
