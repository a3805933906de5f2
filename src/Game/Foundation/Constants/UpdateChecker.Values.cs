namespace Ferrowind;

/// The numbers on which the game's balance rests.
public sealed partial class UpdateChecker : Component
{
    // Players
    public static int MaxHealth => 200;
    public static int MedKitHealth => 50;
    public static int ShieldTimer => 3;
    public static float HeadShotDamageMultiPlier => 1.5f;
    public static int SpawnDistance => 5;

    // Uses in a round
    public static int MaxGrenade => 10;
    public static int MaxSmoke => 4;
    public static int MaxFlash => 4;
    public static int MaxSoundwave => 6;
    public static int MaxMedKit => 3;

    // Rewards
    public static int XpPerKill1 => 40;
    public static int XpPerHeadShot => 50;
    public static int RateAfter => 6;
    public static int VideoWatchCountForSync => 5;
    public static bool AdOnRoundSet => true;
    public static bool ShowGlobalRank => false;

    // Rounds, in minutes, and rooms
    public static int DefaultRoundTime => World.Current.Options.RoundMinutes ?? 5;
    public static int RoundTimeOnline => World.Current.Options.RoundMinutes ?? 7;
    public static int RoundTimeOffline => DefaultRoundTime;
    public static int DefaultMap => 1;
    public static int QuickPlayMaxPlayers => 4;
    public static string QuickPlayMapSequence => "1,2,3,4,5";

    /// The slides of the news screen.
    public static IReadOnlyList<NewsSlide> FeedPages => NewsHolder.Instance.slides;
}
