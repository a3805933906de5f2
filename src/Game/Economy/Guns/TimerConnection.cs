namespace Ferrowind;

/// Takes lent guns back when their time is over, in the menus as in a match.
public sealed partial class TimerConnection : Component
{
    public const string EndKey = "unlocktime"; // and the weapon's id

    const int FramesBeforeFirstLook = 2;
    const float SecondsBetweenLooks = 1;

    static readonly WorldValue<TimerConnection?> instance = new();

    Deadlines ends = null!;

    /// A gun has gone back; its former one is in its place.
    public event Action<int>? rentOver;

    public static TimerConnection Instance => instance.Value!;

    static GameData Profile => DataManager.Instance.Gamedata;

    protected override void OnCreate()
    {
        instance.Value ??= this;
        ends = new(EndKey);
    }

    protected override void OnStart() => Routines.Run(Watch(), Life.UntilDestroyed, Object);

    /// None for a gun that isn't lent.
    public DateTime? EndOf(int gunId) => Profile.RentgunsList.Contains(gunId) ? ends.Of(gunId) : null;

    /// The caller enters the gun in the profile, and saves it.
    public void UnlockItem(int gunId, DateTime end) => ends.Set(gunId, end);

    public void LockItem(int id)
    {
        ends.Set(id, null);
        Profile.Unlockgun.Remove(id);
        Profile.RentgunsList.Remove(id);
        GunSlots.TakeOff(id);
        DataManager.Instance.SaveGameData(true);
        rentOver?.Invoke(id);
    }

    /// A lent gun whose end nobody knows goes back, too.
    IEnumerator<Wait> Watch()
    {
        yield return Wait.Frames(FramesBeforeFirstLook);
        while (true)
        {
            var lent = Profile.RentgunsList.customList;
            for (int i = lent.Count - 1; i >= 0; i--)
                if (!(ends.Of(lent[i]) > InternetTime.CurrentUtcTime)) LockItem(lent[i]);
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
