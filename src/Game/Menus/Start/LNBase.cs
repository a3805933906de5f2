using System.Globalization;

namespace Ferrowind;

/// Reminders that call the player back to the game.
public static partial class LNBase
{
    const string ReturnPreference = "RemindMe";

    static readonly (TypedNotification Id, int Hours)[] comebacks =
    [
        (TypedNotification.NonPlaying24Hours, 24), (TypedNotification.NonPlaying48Hours, 48), (TypedNotification.NonPlaying72Hours, 72),
        (TypedNotification.NonPlaying96Hours, 96), (TypedNotification.NonPlaying240Hours, 240), (TypedNotification.NonPlaying480Hours, 480),
    ];

    static Notifications All => World.Current.Notifications;

    public static void ScheduleNonPlayingNotification()
    {
        foreach (var (id, hours) in comebacks) Schedule(id, TimeSpan.FromHours(hours), "localN1", "Claim Bonus");
    }

    /// It is kept, since the player is about to leave.
    public static void SetRemindMeForPlayNotification(TimeSpan delay)
    {
        Schedule(TypedNotification.RemindMe, delay, "localN2", "localN3");
        World.Current.Preferences.Set(ReturnPreference, (InternetTime.CurrentUtcTime + delay).ToString("O", CultureInfo.InvariantCulture));
    }

    /// Once, when the time has come for which the player wanted to be reminded.
    public static bool TakeReturn()
    {
        string kept = World.Current.Preferences.GetText(ReturnPreference);
        if (kept == "" || DateTime.TryParse(kept, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time)
            && time > InternetTime.CurrentUtcTime) return false;
        World.Current.Preferences.Delete(ReturnPreference);
        return true;
    }

    public static void ScheduleWeaponUpdgradeNotification(TimeSpan delay, string gunName) =>
        All.Schedule(UpgradeOf(gunName), delay, $"{gunName} {Translate("Upgraded")}", Translate("localN4"));

    public static void ScheduleWeaponRentNotification(TimeSpan delay, string weaponName) =>
        All.Schedule((int)TypedNotification.WeaponRent, delay, $"{weaponName} {Translate("Rent Period Expired")}", Translate("Rent again"));

    public static void ScheduleCrateUnlockNotification(TimeSpan delay) => Schedule(TypedNotification.CrateUnlock, delay, "localN5", "Claim Your Free Gifts");
    public static void ScheduleDailyBonus() => Schedule(TypedNotification.DailyBonus, TimeSpan.FromHours(24), "localN6", "Free Gifts Available");
    public static void CancelNotification(TypedNotification id) => All.Cancel((int)id);

    /// Each weapon has an upgrade reminder of its own.
    public static void CancelNotification(TypedNotification id, string gunName) =>
        All.Cancel((int)id + WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunName).weaponId);

    static int UpgradeOf(string gunName) => (int)TypedNotification.WeaponUpgrade + WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunName).weaponId;
    static void Schedule(TypedNotification id, TimeSpan delay, string title, string text) => All.Schedule((int)id, delay, Translate(title), Translate(text));
    static string Translate(string term) => World.Current.Texts.Translate(term);
}
