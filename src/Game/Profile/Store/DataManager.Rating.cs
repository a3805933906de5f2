namespace Ferrowind;

public sealed partial class DataManager
{
    const string RatingPreference = "RateUs", RatingPopup = "RateUsPopup";

    /// Starts of the game since the player was last asked what he thinks of it. When it is time again, the question is queued.
    public int RateUsValue
    {
        get => World.Preferences.GetInt(RatingPreference);
        set
        {
            bool isTime = value >= UpdateChecker.RateAfter;
            World.Preferences.Set(RatingPreference, isTime ? 0 : value);
            if (isTime && GameLinks.Instance.TakesRatings) MainMenuManager.Instance.popupSequencers.Queue(RatingPopup);
        }
    }
}
