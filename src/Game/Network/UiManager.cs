namespace Ferrowind;

/// Where code outside the menus finds their main parts.
public sealed partial class UiManager : Component
{
    static readonly WorldValue<UiManager?> _instance = new();

    public MainMenuManager mainmenu = null!;
    public MainmenuHeading mainmenuHeadding = null!;
    public OnlineCreateJoinPanel onlineCreateJoinPanel = null!;
    public OnlineGameDataSetPanel onlineGameDataSetPanel = null!;
    public OnlinePlayerListPanel onlinePlayerListPanel = null!;
    public LANCreateJoinPanel lanCreateJoinPanel = null!;
    public LANGameDataSetPanel lanGameDataSetPanel = null!;
    public LANJoinGamePanel lanJoinGamePanel = null!;
    public LANPlayerListPanel lanPlayerListPanel = null!;

    public static UiManager instance => _instance.Value!;

    protected override void OnCreate() => _instance.Value ??= this;

    /// Tells the seconds left in each frame.
    public Tween StartCountDown(float seconds, Action<float> onUpdate, Action? onComplete) =>
        Tweens.Value(Object, seconds, 0, seconds, onUpdate).OnEnd(() => onComplete?.Invoke());
}
