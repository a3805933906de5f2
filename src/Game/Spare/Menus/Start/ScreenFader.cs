/*
 * Sets the fader's alpha at once to 1 or 0.
 */
namespace Ferrowind;

public sealed partial class ScreenFader
{
    public void FadeInQuickly() => SetAlpha(1);
    public void FadeOutQuickly() => SetAlpha(0);
}
