namespace Ferrowind;

/// How long rounds bring the player more experience. There are two strengths, which end together.
public sealed class XpandBonusTimer : BoostTimer
{
    const float MinutesForCard = 10;

    public override bool IsPurchased => Profile.XpBoosterPurchased;
    public override bool IsActivated => Profile.hasXp150BoostActivated || Profile.hasXp200BoostActivated;

    public override string Strength => Profile.hasXp200BoostActivated ? "+200%" : "+150%";

    protected override DateTime End { get => Profile.LastXpandCashBonusTime; set => Profile.LastXpandCashBonusTime = value; }

    public void onActivatedButtonClicked() => MainMenuManager.Instance.videoNotAvailablePopup.WatchOrRetry(GetBonusTimeAdd, "xpBonus");

    public void GetBonusTimeAdd()
    {
        ActiveXPBonus(MinutesForCard);
        MainMenuManager.Instance.rewardPopup.OpenDailyBonusPopup(Constants.propackActivated, Constants.Exp, null, "CLOSE");
    }

    public void ActiveXPBonus(float minutes)
    {
        Extend(minutes);
        Profile.hasXp150BoostActivated = true;
        DataManager.Instance.SaveGameData(true);
    }

    public void Active200XpBonus(float minutes)
    {
        Extend(minutes);
        Profile.hasXp200BoostActivated = true;
        DataManager.Instance.SaveGameData(true);
    }

    /// Whoever has seen to it that the player gets it for good saves the profile. The stronger boost still runs to its end.
    public void XpBoosterPurchased()
    {
        Profile.XpBoosterPurchased = true;
        Profile.hasXp150BoostActivated = false;
        if (!IsActivated) End = default;
    }

    protected override void Stop() => (Profile.hasXp150BoostActivated, Profile.hasXp200BoostActivated, End) = (false, false, default);
}
