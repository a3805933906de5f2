namespace Ferrowind;

/// Keeps the upgrades that are on their way. Each arrives at its time, whatever the player does then.
public sealed class TimerUpgrader : Component
{
    const string ReadyKey = "unlockupgradetime";
    const float SecondsBetweenLooks = 1;

    static readonly WorldValue<TimerUpgrader?> instance = new();

    readonly List<int> due = [];

    Deadlines arrivals = null!;

    public static TimerUpgrader Instance => instance.Value!;

    protected override void OnCreate()
    {
        instance.Value ??= this;
        arrivals = new(ReadyKey);
    }

    protected override void OnStart() => Routines.Run(Watch(), Life.UntilDestroyed, Object);

    public DateTime? ReadyTimeOf(int gunId) => arrivals.Of(gunId);

    /// The caller saves the profile.
    public void UnlockItem(int gunId, DateTime ready) => arrivals.Set(gunId, ready);

    public void MinusTimeFromUpgradeTimer(int gunId)
    {
        if (arrivals.Of(gunId) is { } ready) UnlockItem(gunId, ready.AddMinutes(-DataManager.Instance.watchVideoToSkipMinute));
    }

    /// Whoever has paid for it gets it at the next look.
    public void ClearTimerForPaidUpgrade(int gunId)
    {
        var now = InternetTime.CurrentUtcTime;
        if (arrivals.Of(gunId) > now) UnlockItem(gunId, now);
    }

    /// The new level and the end of the delivery reach the disk together.
    public void LockItem(int gunId)
    {
        if (arrivals.Of(gunId) == null) return;
        arrivals.Set(gunId, null);
        LNBase.CancelNotification(TypedNotification.WeaponUpgrade, WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunId).name ?? "");
        MainMenuManager.Instance.gunSelectScript.EndGunUpgradeTimer(gunId);
    }

    public void Look()
    {
        due.Clear();
        arrivals.FindDue(InternetTime.CurrentUtcTime, due);
        foreach (int gun in due) LockItem(gun);
    }

    IEnumerator<Wait> Watch()
    {
        while (MainMenuManager.Instance == null) yield return Wait.NextFrame;
        while (true)
        {
            Look();
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
