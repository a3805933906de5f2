namespace Ferrowind;

public sealed partial class ScoreboardPanel
{
    /// Only while there is a card: for a host and online one that may be left at any time.
    public void CheckAdAvailable()
    {
        var adverts = HeyzapAdManager.Instance;
        bool mayLeave = World.Rooms.InRoom || World.Lan.ServerActive;
        twoXClaimButton.Object.Active = mayLeave ? adverts.IsInterstitialAvailable : adverts.IsRewardVideoAvailable;
    }
}
