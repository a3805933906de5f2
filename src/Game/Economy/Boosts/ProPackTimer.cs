namespace Ferrowind;

/// How long the player has the pro pack.
public sealed class ProPackTimer : BoostTimer
{
    /// It has begun or goes on for longer, and it has ended.
    public event Action? propackTimerStart, propackTimerStop;

    public override bool IsPurchased => Profile.hasPropackPurchased;
    public override bool IsActivated => Profile.hasProPackActivated;

    /// Others would wait for the host of a local match while he watches a card.
    public override bool IsBarred => GameManager.Instance != null && World.Lan.ServerActive;

    protected override DateTime End { get => Profile.LastPropackTime; set => Profile.LastPropackTime = value; }

    public void OnProPackActivated() => MainMenuManager.Instance.videoNotAvailablePopup.WatchOrRetry(PassPropackTimer, "proPack");

    public void PassPropackTimer() => PropackTimeADD(DataManager.Instance.propackActivationMinutes);

    public void PropackTimeADD(float minutes)
    {
        if (IsPurchased) return;
        CommanMethodForTimerAdd(minutes);
        MainMenuManager.Instance.rewardPopup.OpenDailyBonusPopup(Constants.propackActivated, Constants.Propack, null, "CLOSE");
    }

    /// As a gift, which has a popup of its own.
    public void DailyBonusPropackTimeAdd(float minutes)
    {
        if (!IsPurchased) CommanMethodForTimerAdd(minutes);
    }

    /// Whoever has seen to it that the player gets it for good saves the profile.
    public void ProPackPurchased()
    {
        (Profile.hasPropackPurchased, Profile.hasProPackActivated, End) = (true, false, default);
        propackTimerStart?.Invoke();
    }

    protected override void Stop()
    {
        (Profile.hasProPackActivated, End) = (false, default);
        propackTimerStop?.Invoke();
    }

    void CommanMethodForTimerAdd(float minutes)
    {
        Extend(minutes);
        Profile.hasProPackActivated = true;
        DataManager.Instance.SaveGameData(true);
        propackTimerStart?.Invoke();
    }
}
