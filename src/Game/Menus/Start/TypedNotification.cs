namespace Ferrowind;

/// What reminders are about; each kind has one at a time.
public enum TypedNotification
{
    NonPlaying48Hours = 2, NonPlaying72Hours = 3, NonPlaying96Hours = 4, NonPlaying240Hours = 5, NonPlaying480Hours = 6,
    CrateUnlock = 7, DailyBonus = 8, ClanTimeUpBefore15Minutes = 9, ClanTimeUpBefore5Minutes = 10, WeaponRent = 11,
    NonPlaying24Hours = 12, RemindMe = 13,
    WeaponUpgrade = 100, // and the weapon's id
}
