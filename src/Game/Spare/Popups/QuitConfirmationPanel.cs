namespace Ferrowind;

/// Asks before the program ends.
public sealed class QuitConfirmationPanel : Component
{
    const float Fade = 0.5f;

    public void EnableUi(bool isEnable) => Object.Active = isEnable;
    public void OnYesButtonClicked() => World.Device.Quit();
    public void OnNoButtonClicked() => ScreenFader.Instance.StartFadeInOut(Fade, Fade, null, () => EnableUi(false));
}
