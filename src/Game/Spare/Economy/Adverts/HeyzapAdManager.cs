namespace Ferrowind;

public sealed partial class HeyzapAdManager
{
    static readonly WorldValue<Action?> incomplete = new();

    /// For a card that was closed before its end.
    public static Action? incompleteRewardVideoClosed { get => incomplete.Value; set => incomplete.Value = value; }

    public bool IsRewardVideoAvailable => World.Adverts.IsReady;
    public bool IsInterstitialAvailable => World.Adverts.IsReady;

    /// A card that brings nothing.
    public void ViewRewardBasedVideo(string tag) => ViewRewardBasedVideo(null, null, showAdThoughPurchased: true, tag);

    public void ViewRewardBasedVideo() => ViewRewardBasedVideo("");
    public void ShowInterstitialAd() => World.Adverts.Show(AdvertKind.Interstitial);

    public void OnIncompletedRewardBasedVideoClosed()
    {
        var due = incompleteRewardVideoClosed;
        incompleteRewardVideoClosed = null;
        due?.Invoke();
    }
}
