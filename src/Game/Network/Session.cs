using Ferrowind;

namespace Ombiq.ferrowind2;

/// What the player has chosen for the next match with others. Everybody calls it Session, since the match manager is a GameManager, too.
public sealed partial class GameManager : Component
{
    const float SecondsBeforeReminders = 2;

    static readonly WorldValue<GameManager?> instance = new();

    public GameMode gametype = GameMode.DeathMatch;
    public RoomType roomtype = RoomType.Public;

    string _mazename = "";

    public static GameManager Instance => instance.Value!;

    /// The map, by the name of its scene when one plays alone.
    public string Mazename
    {
        get => _mazename;
        set => StartData.Instance.gameStartData.MazeName = StartData.Instance.broadcastData.mazeName = _mazename = value;
    }

    protected override void OnCreate()
    {
        if (instance.Value != null) return;
        instance.Value = this;
        World.Texts.Changed += LNBase.ScheduleNonPlayingNotification;
        this.InvokeActionCancelOnDestroy(LNBase.ScheduleNonPlayingNotification, SecondsBeforeReminders);
    }

    protected override void OnDestroy() => World.Texts.Changed -= LNBase.ScheduleNonPlayingNotification;
}
