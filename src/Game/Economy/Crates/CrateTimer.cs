namespace Ferrowind;

/// The free crate.
public sealed class CrateTimer : CrateCooldown
{
    public event Action? filled;

    /// How many the player may open now.
    public static int Waiting => Profile.haveFreeCrate ? 1 : 0;

    static GameData Profile => DataManager.Instance.Gamedata;

    protected override int Number => CrateScript.FreeCrate;

    protected override DateTime End { get => Profile.LastClaimCrateDateTime; set => Profile.LastClaimCrateDateTime = value; }

    public override void ClaimCreate()
    {
        base.ClaimCreate();
        Profile.haveFreeCrate = false;
        LNBase.ScheduleCrateUnlockNotification(Left);
    }

    protected override void OnFrame()
    {
        if (Profile.haveFreeCrate || !IsReady) return;
        (Profile.haveFreeCrate, End) = (true, default);
        LNBase.CancelNotification(TypedNotification.CrateUnlock);
        DataManager.Instance.SaveGameData(true);
        filled?.Invoke();
    }
}
