namespace Ferrowind;

/// A gift for every day on which one comes: first twenty of them, then the same ten again and again. Who stays away for a day misses nothing.
public static class DailyGift
{
    static DataManager Store => DataManager.Instance;
    static GameData Profile => Store.Gamedata;
    static DateTime Now => InternetTime.CurrentUtcTime.ToLocalTime();

    /// In the first twenty days.
    public static bool IsFirstRound => Profile.DbMaxDayCount == Store.maxDayDailyBonus;

    public static bool IsFirstDay => IsFirstRound && Today == 0;

    /// Of this round, from 0.
    public static int Today => Profile.DayCount;

    public static Gift[] Days => IsFirstRound ? GiftHolder.Instance.days20 : GiftHolder.Instance.days10;

    /// Whoever sets the clock back gets none, nor does he on the same day of another year.
    public static bool IsDue
    {
        get
        {
            var (last, now) = (Profile.LastGiftDateTime, Now);
            bool isNewDay = last == default || now.Date > last.Date && (now.Day, now.Month) != (last.Day, last.Month);
            return isNewDay && Today >= 0 && Today < Days.Length;
        }
    }

    /// None when today's was taken already.
    public static Present? Take()
    {
        if (!IsDue) return null;
        var present = Gifts.GiveForDay(IsFirstDay ? GiftHolder.Instance.firstDay : Days[Today].ForPlayer, GoOn);
        LNBase.ScheduleDailyBonus();
        return present;
    }

    static void GoOn()
    {
        Profile.LastGiftDateTime = Now;
        Profile.DayCount++;
        if (Profile.DayCount < Profile.DbMaxDayCount) return;
        (Profile.DayCount, Profile.DbMaxDayCount) = (0, Store.minDayDailyBonus);
    }
}
