/*
 * Fades the screen on a join click, handing over DisableInUi.
 */
namespace Ferrowind;

public sealed partial class OnlineCreateJoinPanel
{
    public void OnJoinClick() => ScreenFader.Instance.StartFadeInOut(FadeIn, FadeOut, null, DisableInUi);
}
