using System.Globalization;
using Ferrowind;

namespace Ombiq.ferrowind2;

/// What the player has chosen for the next match with others. Everybody calls it Session, since the match manager is a GameManager, too.
public sealed class GameManager : Component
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

    public void SetGameGoldCurrency(string amount) => SetGameCurrency(amount, "0");
    public void SetGameCashCurrency(string amount) => SetGameCurrency("0", amount);

    /// What is no number brings nothing.
    public void SetGameCurrency(string gold, string cash) => Wallet.Pay(new(Cash: Parse(cash), Gold: Parse(gold)));

    static int Parse(string amount) => int.TryParse(amount, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
