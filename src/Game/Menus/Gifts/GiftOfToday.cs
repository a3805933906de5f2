namespace Ferrowind;

/// Comes with the menu: whenever that is entered, today's gift waits for its turn among the popups, unless it was taken. In the lobby of local games,
/// which has the same set, one wants to play.
public sealed class GiftOfToday : Component
{
    protected override void OnStart()
    {
        if (Scenes.ActiveName == Constants.MainMenuSceneName && DailyGift.IsDue) Offer();
    }

    /// The next time that the player comes to the dashboard.
    public static void Offer() => UiManager.instance.mainmenu.popupSequencers.Queue(PopupName);

    /// A first day, a calendar, and later just the gift.
    static string PopupName =>
        DailyGift.IsFirstDay ? nameof(FirstDayBonus) : DailyGift.IsFirstRound ? nameof(DailyGiftController) : nameof(DailyBonusRewardPopup);
}
