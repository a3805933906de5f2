namespace Ferrowind;

/// The one door to the advert cards. What was promised for watching one is given once, and only to those who stay to its end.
public sealed partial class HeyzapAdManager : Component
{
    const string WatchedPreference = "rewardVideo";

    static readonly WorldValue<HeyzapAdManager?> instance = new();
    static readonly WorldValue<Action?> opened = new(), closed = new();

    Action? completedRewardBasedVideo, completeInterstitialSeen;

    /// A card covers the screen, and no longer does.
    public static event Action? adOpened { add => opened.Value += value; remove => opened.Value -= value; }
    public static event Action? adClosed { add => closed.Value += value; remove => closed.Value -= value; }

    public static HeyzapAdManager Instance => instance.Value!;

    protected override void OnCreate()
    {
        instance.Value ??= this;
        World.Adverts.Opened += () => opened.Value?.Invoke();
        World.Adverts.Rewarded += () => RunOnce(ref completedRewardBasedVideo);
        World.Adverts.Rewarded += OnRewardVideoAdWatched;
        World.Adverts.Closed += OnClosed;
    }

    /// Who has bought the game free of adverts gets the reward at once, unless watching is its only price. The tag names the place.
    public void ViewRewardBasedVideo(Action? oncomplete, Action? videoNotAvailableAction, bool showAdThoughPurchased, string tag) =>
        View(AdvertKind.Rewarded, ref completedRewardBasedVideo, oncomplete, videoNotAvailableAction, showAdThoughPurchased);

    /// Goes on when the card closes, seen to its end or not. One that brings nothing leaves what still waits for its end.
    public void ViewInterstitialAd(Action? oncomplete, Action? videoNotAvailableAction, bool showAdThoughPurchased, string tag) =>
        View(AdvertKind.Interstitial, ref completeInterstitialSeen, oncomplete, videoNotAvailableAction, showAdThoughPurchased);

    void View(AdvertKind kind, ref Action? pending, Action? oncomplete, Action? notAvailable, bool showAdThoughPurchased)
    {
        if (DataManager.Instance.Gamedata.AdFreePurchased && !showAdThoughPurchased) oncomplete?.Invoke();
        else if (World.Adverts.Show(kind)) pending = oncomplete ?? pending;
        else notAvailable?.Invoke();
    }

    /// After every few cards the player's account should hear of what they have brought.
    void OnRewardVideoAdWatched()
    {
        int watched = World.Preferences.GetInt(WatchedPreference) + 1;
        bool isTime = watched >= UpdateChecker.VideoWatchCountForSync;
        if (isTime) DataManager.Instance.OnDataChanged();
        World.Preferences.Set(WatchedPreference, isTime ? 0 : watched);
    }

    void OnClosed()
    {
        completedRewardBasedVideo = null;
        closed.Value?.Invoke();
        RunOnce(ref completeInterstitialSeen);
    }

    static void RunOnce(ref Action? pending)
    {
        var due = pending;
        pending = null;
        due?.Invoke();
    }
}
