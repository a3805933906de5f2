/*
 * Opens one popup for two questions, told apart by connects.
 */
namespace Ferrowind;

public sealed partial class TwoButtonPopup
{
    public void OpenConnectFBPopup()
    {
        // The text is looked for among hidden ones too, for the icon is switched on only
        // afterwards.
        Earn5DiamondIcon.GetBelow<Text>(hidden: true)!.Value = $"{DataManager.Instance.diamondRewardFirstLogin}";
        Earn5DiamondIcon.Active = true;
        Show(connects: true);
    }

    public void OpenLogOutPopup() => Show(connects: false);
}
