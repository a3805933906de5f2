namespace Ferrowind;

public sealed partial class DailyGiftController
{
    /// Shows the first gift as if it came today.
    public void TutorialSetStatus() => items[0].SetInfo(GiftHolder.Instance.days20[0].ForPlayer, today: 0);
}
