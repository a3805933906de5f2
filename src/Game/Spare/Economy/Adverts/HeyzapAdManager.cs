namespace Ferrowind;

public sealed partial class HeyzapAdManager
{
    public bool IsRewardVideoAvailable => World.Adverts.IsReady;
    public bool IsInterstitialAvailable => World.Adverts.IsReady;
}
