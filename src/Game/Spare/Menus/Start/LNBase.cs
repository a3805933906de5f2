/*
 * Cancels the notifications in one call, through All.
 */
namespace Ferrowind;

public static partial class LNBase
{
    public static void CancelAllNotifications() => All.CancelAll();
}
