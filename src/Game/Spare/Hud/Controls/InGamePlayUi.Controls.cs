/*
 * Switches the touchpad and the joystick on or off together.
 */
namespace Ferrowind;

public sealed partial class InGamePlayUi
{
    public void EnablePlayerControls(bool isEnable) => rotationTouchpad.Object.Active = movementJoystick.Object.Active = isEnable;
}
