/*
 * Confirms the country: hides the panel, saves the game, remembers the first run, then fades.
 */
namespace Ferrowind;

public sealed partial class SelectYourCountry
{
    public void OnOkButtonClicked()
    {
        Object.Active = false;
        DataManager.Instance.SaveGameData(false);
        LogoVideoPlayer.RememberFirstRun();
        // Without a live logo player the fader gets null.
        ScreenFader.Instance.StartFadeInOut(Fade, Fade, null, logoVideoPlayer.Live() is { } logo ? logo.DecideLoadingScreen : null);
    }
}
