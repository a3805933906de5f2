/*
 * Shows or hides the settings button, back buttons and heading ground together.
 */
namespace Ferrowind;

public sealed partial class MainmenuHeading
{
    public void On2XClaimHeadding(bool isActive)
    {
        settingButton.Object.Active = backbuttons.Object.Active = isActive;
        headdingBg.Enabled = isActive;
    }
}
