/*
 * Reads the tutorial's stage while it is open: 0 is new, 1 awaits the weapon.
 */
namespace Ferrowind;

public static partial class TutorialPass
{
    const int FirstGiftTaken = 1;

    public static bool IsNew => IsOpen && Kept.GetInt(NewTutorial) == 0;
    public static bool IsWeaponDue => IsOpen && Kept.GetInt(NewTutorial) == FirstGiftTaken;
}
